using Clankdown.Compatibility;

// Writes the tables in older formats to content/data, or to the folder that is given.
var mistakes = OlderFiles.Write(args is [var folder] ? folder : Path.Combine(ContentFolder.Shipped.Place, "data"));
foreach (string mistake in mistakes)
    Console.Error.WriteLine(mistake);
return mistakes.Count == 0 ? 0 : 1;
