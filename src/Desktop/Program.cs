/*
 * Opens the terminal writer first; the launcher's result becomes the exit code.
 */
using Zel.Desktop;

Zel.TerminalWriter.Open();
return Launcher.Run(args);
