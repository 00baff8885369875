using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

/// <summary>Made-up graphics cards: their work for the whole picture in milliseconds, of which a fifth does not depend on its size.</summary>
public sealed class DynamicResolutionTests
{
    const int Usual = 1080, Large = 2160;       // lines
    const double Frame = 1000 / 60.0;

    static readonly Dictionary<string, Func<double, double>> Loads = new()
    {
        ["fast"] = _ => 5,
        ["just fast enough"] = _ => 16,
        ["a little slow"] = _ => 20,
        ["slow"] = _ => 28,
        ["hopeless"] = _ => 200,
        ["a hiccup a second"] = second => second % 1 < 0.02 ? 400 : 7,
        ["another program wakes up"] = second => second % 60 < 2 ? 40 : 7,
        ["five heavy seconds in ten"] = second => second % 10 < 5 ? 24 : 8,
        ["a heavy second in thirty"] = second => second % 30 < 1 ? 24 : 8,
    };

    /// <param name="share">What is seen most.</param>
    /// <param name="changes">In five minutes, at most.</param>
    /// <param name="late">Pictures in a hundred, at most.</param>
    [Theory]
    [InlineData("fast", Usual, 1, 0, 0)]
    [InlineData("just fast enough", Usual, 1, 0, 0)]
    [InlineData("a little slow", Usual, 0.8, 8, 1)]
    [InlineData("slow", Usual, 0.7, 8, 1)]
    [InlineData("slow", Large, 0.7, 8, 1)]
    [InlineData("hopeless", Usual, 0.5, 1, 100)]
    [InlineData("hopeless", Large, 0.3, 1, 100)]
    [InlineData("a hiccup a second", Usual, 1, 0, 3)]
    [InlineData("another program wakes up", Usual, 1, 35, 2)]
    [InlineData("five heavy seconds in ten", Usual, 0.7, 20, 2)]
    [InlineData("a heavy second in thirty", Usual, 0.7, 25, 2)]
    public void The_picture_is_as_fine_as_sixty_a_second_allow_and_seldom_changes(string load, int height, double share, int changes, int late)
    {
        var (seen, most, missed) = Play(new(), 300, Loads[load], height);
        Assert.True(Math.Abs(most - share) < 0.01 && seen.Count - 1 <= changes && missed <= late / 100.0,
            $"{string.Join(' ', seen.Select(one => $"{one:0.0}"))}, most {most:0.0}, {missed:P1} late");
    }

    /// <summary>It slows down until its work just fits into the time that it has.</summary>
    [Theory]
    [InlineData(false, 20)]
    [InlineData(true, 200)]
    public void When_the_load_is_gone_the_fine_picture_comes_back(bool savesPower, int seconds)
    {
        DynamicResolution resolution = new();
        Play(resolution, 5, Loads["slow"], Usual, savesPower);
        Assert.InRange(resolution.Share, 0.5, 0.7);
        var (_, _, late) = Play(resolution, seconds, Loads["fast"], Usual, savesPower);
        Assert.Equal((1, 0), (resolution.Share, late));
    }

    /// <summary>The card saves power: its work takes nearly all the time that there is.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(48)]
    [InlineData(60)]
    [InlineData(75)]
    [InlineData(100)]
    [InlineData(165)]
    public void A_screen_that_is_slower_or_quicker_is_no_sign_of_a_slow_card(int rate)
    {
        DynamicResolution resolution = new() { ScreenRate = rate };
        double shows = 1000.0 / rate, time = Math.Max(Frame, shows);
        for (int picture = 0; picture < 3000; picture++)
        {
            resolution.Follow(0.93 * time, Shown(picture + 1) - Shown(picture), Usual);
            Assert.Equal(1, resolution.Share);
        }
        for (int picture = 0; picture < 30; picture++)
            resolution.Follow(1.5 * time, 2 * time, Usual);
        Assert.InRange(resolution.Share, 0.5, 0.8);

        double Shown(int picture) => Math.Ceiling(picture * time / shows - 0.001) * shows;
    }

    /// <summary>Returns each share that was seen, as often as it came anew, the one that was seen most, and how many pictures came late.</summary>
    static (List<float> Shares, float Most, double Late) Play(DynamicResolution resolution, int seconds, Func<double, double> load, int height, bool savesPower = false)
    {
        List<float> seen = [resolution.Share];
        List<float> pictures = [];
        int late = 0;
        for (double second = 0; second < seconds; pictures.Add(resolution.Share))
        {
            double work = load(second) * (0.2 + 0.8 * resolution.Share * resolution.Share), between = Math.Ceiling(work / Frame) * Frame;
            late += between > Frame ? 1 : 0;
            second += between / 1000;
            resolution.Follow(savesPower ? Math.Max(work, 15.5) : work, between, height);
            if (seen[^1] != resolution.Share)
                seen.Add(resolution.Share);
        }
        return (seen, pictures.CountBy(share => share).MaxBy(one => one.Value).Key, (double)late / pictures.Count);
    }
}
