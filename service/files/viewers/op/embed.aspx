<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <title>Document</title>
    <style>
      body { margin: 0; padding: 24px; font: 18px/1.5 sans-serif; color: #222; }
      h1 { font-size: 24px; overflow-wrap: anywhere; }
    </style>
  </head>
  <body>
    <h1 id="name"></h1>
    <p>Here the online viewer shows the document. <a id="file">Open the file itself</a></p>
    <script>
      const src = new URLSearchParams(location.search).get('src') ?? '';
      if (/^https?:/.test(src)) {
        document.getElementById('name').textContent = decodeURIComponent(new URL(src).pathname.split('/').pop());
        document.getElementById('file').href = src;
      } else {
        document.getElementById('name').textContent = 'The document has no address.';
      }
    </script>
  </body>
</html>
