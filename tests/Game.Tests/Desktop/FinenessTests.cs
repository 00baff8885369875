using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed class FinenessTests
{
    /// <summary>A card that needs so long for the whole picture; a fifth of that does not depend on its size.</summary>
    [Theory]
    [InlineData(5, 1)]
    [InlineData(13, 1)]
    [InlineData(20, 0.7)]
    [InlineData(28, 0.6)]
    [InlineData(200, 0.5)]
    public void The_picture_is_as_fine_as_sixty_a_second_allow_and_stays_so(double whole, double expected)
    {
        Fineness fineness = new();
        Play(fineness, whole, seconds: 10);
        Assert.Equal(expected, fineness.Share, 2);
        Assert.Single(Play(fineness, whole, seconds: 60));

        Play(fineness, 5, seconds: 30);         // whatever slowed it down is over
        Assert.Equal(1, fineness.Share, 2);
    }

    [Fact]
    public void A_single_slow_picture_changes_nothing()
    {
        Fineness fineness = new();
        Play(fineness, 6, seconds: 1);
        fineness.Follow(60);
        Play(fineness, 6, seconds: 1);
        Assert.Equal(1, fineness.Share);
    }

    static HashSet<float> Play(Fineness fineness, double whole, int seconds)
    {
        HashSet<float> seen = [];
        for (int picture = 0; picture < seconds * 60; picture++)
        {
            fineness.Follow(whole * (0.2 + 0.8 * fineness.Share * fineness.Share));
            seen.Add(fineness.Share);
        }
        return seen;
    }
}
