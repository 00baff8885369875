using System.Diagnostics;
using System.Globalization;

namespace Clankdown.Tools;

/// <summary>
/// A benchmark of the renderer in every quality, during a special. The processor time of all cores depends less on other programs than the elapsed time.
/// </summary>
static class Speed
{
    const int Warm = 5, Frames = 40, Steps = 3000;

    static double Processor => Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "");
        using PictureStage stage = new();
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Steps; i++)
            stage.Step(1 / 60f);
        Print($"moving and posing two fighters: {Stopwatch.GetElapsedTime(start).TotalMicroseconds / Steps:0} us a step");
        foreach (Quality quality in Enum.GetValues<Quality>())
        {
            stage.Choose(quality);
            foreach (string arena in args.Word(0)?.Split(',') ?? PictureStage.Arenas)
                Measure(stage, quality, arena);
        }
        return [];
    }

    static void Measure(PictureStage stage, Quality quality, string arena)
    {
        long start = Stopwatch.GetTimestamp();
        stage.Enter(arena);
        stage.Perform("sp1");
        double loading = Stopwatch.GetElapsedTime(start).TotalMilliseconds, processor = 0;
        List<double> spent = [];
        for (int i = -Warm; i < Frames; i++)
        {
            if (i == 0)
                processor = Processor;
            start = Stopwatch.GetTimestamp();
            stage.Step(1 / 30f);
            stage.Show();
            if (i >= 0)
                spent.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        processor = (Processor - processor) / Frames;
        spent.Sort();
        (double median, double fastest) = (spent[Frames / 2], spent[Frames / 10]);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{quality,-6} {arena,-17} median {median,5:0.0} ms, fastest tenth {fastest,5:0.0} ms, processor {processor,4:0} ms, "
            + $"{stage.Gpu.DrawCalls} draw calls, {stage.Gpu.Triangles} triangles, loaded in {loading:0} ms"));
    }

    static void Print(FormattableString text) => Console.WriteLine(text.ToString(CultureInfo.InvariantCulture));
}
