namespace Clankdown.Tools;

static class FightPicture
{
    const float SecondsToRest = 0.4f;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, PictureStage.Options);
        string file = args.Word(0, "the picture's file");
        using PictureStage stage = new(args);
        PictureWindow.Save(stage.Capture(SecondsToRest), file);
        Console.WriteLine($"{stage.Gpu.DrawCalls} draw calls, {stage.Gpu.Triangles} triangles");
        return [];
    }
}
