/*
 * Sets the wall clock to a year, then a week on, and checks that three parcels wait each time.
 */
namespace Clankdown.Tests;

/// <summary>The parcels that ship with the game.</summary>
public sealed class ShippedPostTests : EngineTest
{
    [Theory]
    [InlineData(2026)]
    [InlineData(1969)]          // the machine's battery is empty
    [InlineData(1904)]
    public void Parcels_wait_some_weeks_whatever_date_the_machine_has(int year)
    {
        // The shift is the wanted date less the present one, so the clock lands on 30 December of
        // that year.
        Clock.Wall = new MovedDate(Clock.Wall, new DateTimeOffset(year, 12, 30, 0, 0, 0, default) - Clock.Wall.GetUtcNow());
        Assert.Equal(3, Parcels.Waiting.Count);
        Parcel oldest = Parcels.Waiting[0];
        Clock.Wall = new MovedDate(Clock.Wall, TimeSpan.FromDays(7));
        // The oldest has run out, yet three still wait: another has taken its place.
        Assert.False(oldest.Open());
        Assert.Equal(3, Parcels.Waiting.Count);

        Assert.True(Parcels.Waiting[0].Open());
        Assert.Equal(2, Parcels.Waiting.Count);
    }
}
