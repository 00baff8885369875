namespace Clankdown.Tools;

static class FightPicture
{
    // seconds of the exchange: guard 0.4, cross 1.5, guarded blow 3.33, knock-down 4.87
    const float Guard = 0.4f;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, PictureStage.Options + " at special");
        string file = args.Word(0, "the picture's file");
        using PictureStage stage = new(args);
        if (args.Text("special") is { } special)
            stage.Perform("sp" + special);
        PictureWindow.Save(stage.Capture(args.Number("at", Guard)), file);
        Console.WriteLine($"{stage.Gpu.DrawCalls} draw calls, {stage.Gpu.Triangles} triangles");
        return [];
    }
}
