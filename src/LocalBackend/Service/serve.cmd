@rem Starts the server for friends at other computers.
@setlocal
@rem Whoever has said where it listens may want a proxy before it, and nobody past that.
@if not defined ASPNETCORE_URLS set "ASPNETCORE_URLS=http://*:24365"
@"%~dp0game\Zendria.LocalBackend.exe" %*
@if errorlevel 1 pause
