using Clankdown.Tests;

// Tests that need a process to kill start this one: its arguments are what it does until then, and the folder to save in.
Saver.EndWithTests();
switch (args)
{
    case [nameof(Saver.SaveForever), var folder]:
        Saver.SaveForever(folder);
        break;
    case [nameof(ReceiptTests.OpenForever), var folder]:
        ReceiptTests.OpenForever(folder);
        break;
}
