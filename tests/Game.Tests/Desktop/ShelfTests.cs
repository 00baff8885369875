using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed class ShelfTests
{
    [Fact]
    public void What_is_shown_stays_until_something_newer_has_been_read()
    {
        using ManualResetEventSlim mayRead = new();
        List<string> forgotten = [];
        Shelf<string> shelf = new(room: 1, Read, forgotten.Add);

        Assert.True(Comes("dojo"));
        Assert.Null(shelf.Take("subway"));
        Assert.NotNull(shelf.Take("dojo"));
        Assert.Empty(forgotten);

        mayRead.Set();
        Assert.True(Comes("subway"));
        Assert.Equal(["dojo"], forgotten);

        bool Comes(string name) => SpinWait.SpinUntil(() => shelf.Take(name) != null, TimeSpan.FromMinutes(1));

        string Read(string name)
        {
            if (name != "dojo")
                mayRead.Wait();
            return name;
        }
    }

    [Fact]
    public void A_fight_keeps_only_those_who_are_in_it()
    {
        List<string> forgotten = [];
        Shelf<string> robots = new(room: 10, name => name, forgotten.Add);
        foreach (string name in (string[])["hanzo", "bubbles", "tyrant"])
            Assert.True(SpinWait.SpinUntil(() => robots.Take(name) != null, TimeSpan.FromSeconds(20)));

        robots.KeepOnly(["bubbles", "kawaii"]);
        Assert.Equal(["hanzo", "tyrant"], forgotten);
        Assert.NotNull(robots.Take("bubbles"));
    }
}
