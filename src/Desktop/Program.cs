using Zel.Desktop;

return Launcher.Run(args);
