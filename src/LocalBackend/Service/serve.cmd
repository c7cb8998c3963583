@rem Starts the server for friends at other computers.
@"%~dp0game\Zendria.LocalBackend.exe" %*
@if errorlevel 1 pause
