using Clankdown.Tests;

// Tests that need a process of their own start this one, to kill it or to open a window: its arguments are what it does, and the folder to save in.
Saver.EndWithTests();
switch (args)
{
    case [nameof(Saver.SaveForever), var folder]:
        Saver.SaveForever(folder);
        break;
    case [nameof(CrashReportTests.LoseThread), var folder]:
        CrashReportTests.LoseThread(folder);
        break;
    case [nameof(Visitor.VisitWindow), var folder]:
        Visitor.VisitWindow(folder);
        break;
}
