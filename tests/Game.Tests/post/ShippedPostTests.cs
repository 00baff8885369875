using System.Text.Json;

namespace Clankdown.Tests;

/// <summary>The news and parcels that ship with the game.</summary>
public sealed class ShippedPostTests : EngineTest
{
    [Fact]
    public void Each_card_has_a_picture_and_one_that_was_removed_stays_away()
    {
        Assert.All(News.Cards.Concat(News.OtherGames), card => Assert.True(SpriteTable.Current.Has(card.Picture!.Sketch["art"]), card.feedName));
        int others = News.Cards.Count - 1;
        News.Remove(News.Cards[0]);
        Assert.Equal(others, News.Cards.Count);

        App.Dispose();
        App = new App(Host);
        Assert.Equal(others, News.Cards.Count);
    }

    [Theory]
    [InlineData(2026)]
    [InlineData(1969)]          // the machine's battery is empty
    [InlineData(1904)]
    public void Parcels_wait_some_weeks_whatever_date_the_machine_has(int year)
    {
        Clock.Wall = new MovedDate(Clock.Wall, new DateTimeOffset(year, 12, 30, 0, 0, 0, default) - Clock.Wall.GetUtcNow());
        Assert.Equal(3, Inbox.Parcels.Count);
        Assert.All(Inbox.Parcels, parcel => Assert.True(JsonDocument.Parse(parcel.RewardData).RootElement.TryGetProperty("REWARD", out _)));

        Inbox.Parcels[0].SetIsRewardCollected(true);
        Assert.Equal(2, Inbox.Parcels.Count);
    }
}
