using Clankdown.Tools;

// The build runs this after a change in the tables, and shows these mistakes as warnings.
using HeadlessHost host = new();
using App game = new(host);
TableReading.Run();
foreach (string mistake in host.Errors.Distinct())
    Console.WriteLine(mistake);
