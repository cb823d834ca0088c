using Velda.Content;

return Commands.Run(args);
