/*
 * Calls FixedCulture.Use before the command runs, whose result becomes the exit code.
 */
using Velda.Content;
using Velda.Engine;

FixedCulture.Use();
return Commands.Run(args);
