using Clankdown.Tools;

// The build runs this after a change in the tables: a mistake reads like a compiler's.
foreach (string mistake in GameData.Write())
    Console.WriteLine(mistake);
