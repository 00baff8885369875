/*
 * Plays pictures to DynamicResolution and checks the share of the full height and width that it
 * settles on. Each test works out how long a picture took and when it was shown, and passes both
 * to Follow, whose new Share counts from the next picture on.
 */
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
    };

    /// <param name="late">Pictures in a hundred, at most.</param>
    [Theory]
    [InlineData("fast", Usual, 1, 0)]
    [InlineData("just fast enough", Usual, 1, 0)]
    [InlineData("a little slow", Usual, 0.8, 1)]
    [InlineData("slow", Usual, 0.7, 1)]
    [InlineData("slow", Large, 0.7, 1)]
    [InlineData("hopeless", Usual, 0.5, 100)]
    [InlineData("hopeless", Large, 0.3, 100)]
    [InlineData("hopeless", 720, 0.8, 100)]
    [InlineData("a hiccup a second", Usual, 1, 3)]
    public void A_fight_is_as_fine_as_sixty_pictures_a_second_allow(string load, int height, double share, int late)
    {
        DynamicResolution resolution = new();
        int pictures = 0, missed = 0;
        for (double second = 0; second < 120; pictures++)
        {
            // A picture waits for the next sixtieth of a second. With "slow", 28 ms shrink to 16.6
            // at a share of 0.7 and fit into one frame; at 0.8 they are 19.9 and take two, 33.3
            // ms.
            double work = Loads[load](second) * (0.2 + 0.8 * resolution.Share * resolution.Share), between = Math.Ceiling(work / Frame) * Frame;
            missed += between > Frame ? 1 : 0;
            second += between / 1000;
            resolution.Follow(work, between, height);
        }
        Assert.Equal(share, resolution.Share, 0.01);
        Assert.InRange(100.0 * missed / pictures, 0, late);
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
        DynamicResolution resolution = new(rate);
        // The slower of game and screen sets the pace: 33.3 ms at 30 Hz, but 16.7 at 165.
        double shows = 1000.0 / rate, time = Math.Max(Frame, shows);
        for (int picture = 0; picture < 3000; picture++)
        {
            resolution.Follow(0.93 * time, Shown(picture + 1) - Shown(picture), Usual);
            Assert.Equal(1, resolution.Share);
        }
        // Now the work really is too long, so the share must fall.
        for (int picture = 0; picture < 30; picture++)
            resolution.Follow(1.5 * time, 2 * time, Usual);
        Assert.InRange(resolution.Share, 0.5, 0.8);

        // The first refresh at or after the picture's time. At 75 Hz the gaps are 26.7, 13.3, 13.3
        // and 13.3 ms, though the pictures come evenly. The small subtraction keeps a rounding
        // error from adding a refresh.
        double Shown(int picture) => Math.Ceiling(picture * time / shows - 0.001) * shows;
    }
}
