using Clankdown.Tests;

// Tests that need a process to kill start this one: its argument is the folder to save in.
if (args is [var folder])
    Saver.SaveForever(folder);
