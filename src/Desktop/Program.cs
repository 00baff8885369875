using Clankdown.Desktop.Tools;

if (args.Contains("--page"))
    return PageViewer.Run(args);
Console.WriteLine("Clankdown");
return 0;
