@rem Starts the server for friends at other computers.
@"%~dp0game\Zendria.LocalBackend.exe" --urls http://*:24365 %*
@if errorlevel 1 pause
