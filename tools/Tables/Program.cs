using Clankdown.Tools;

// The build runs this after a change in the tables, and shows these mistakes as warnings.
foreach (string mistake in TableReading.Find(new DesignTables(ContentFolder.Shipped)))
    Console.WriteLine(mistake);
