@echo off
rem Starts the game; see .\play --help.
setlocal
set DOTNET_NOLOGO=1
set DOTNET_CLI_TELEMETRY_OPTOUT=1
rem Write protection of what is compiled on the way would slow the start.
set DOTNET_EnableWriteXorExecute=0
set game="%~dp0src\Desktop\bin\Release\net10.0\Ninefold.exe"

if "%~1"=="--help" type "%~dp0src\Desktop\help.txt" & exit /b
%game% --is-built 2>nul
if %errorlevel% neq 0 dotnet msbuild "%~dp0tools\build.proj" -nologo -v:m 1>&2
if %errorlevel% neq 0 (
    echo The game could not be built. It needs the .NET 10 SDK, and no game may be running.
    pause
    exit /b 1
)
%game% %*
