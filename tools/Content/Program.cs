/*
 * Passes the arguments to Commands.Run, whose result becomes the exit code.
 */
using Clankdown.Tools;

return Commands.Run(args);
