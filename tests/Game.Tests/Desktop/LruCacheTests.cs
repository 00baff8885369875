using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed class LruCacheTests
{
    [Fact]
    public void What_is_shown_stays_until_something_newer_has_been_read()
    {
        using ManualResetEventSlim mayRead = new();
        List<string> forgotten = [];
        LruCache<string> shelf = new(room: 1, Read, forgotten.Add);

        Await(shelf, "dojo");
        Assert.Null(shelf.Take("subway"));
        Assert.NotNull(shelf.Take("dojo"));
        Assert.Empty(forgotten);

        mayRead.Set();
        Await(shelf, "subway");
        Assert.Equal(["dojo"], forgotten);

        string Read(string name)
        {
            if (name != "dojo")
                mayRead.Wait();
            return name;
        }
    }

    [Fact]
    public void What_was_not_used_for_longest_makes_room()
    {
        List<string> forgotten = [];
        LruCache<string> places = new(room: 2, name => name, forgotten.Add);
        foreach (string name in (string[])["dojo", "subway", "dojo", "rooftop"])
            Await(places, name);
        Assert.Equal(["subway"], forgotten);
    }

    [Fact]
    public void A_fight_keeps_only_those_who_are_in_it()
    {
        List<string> forgotten = [];
        LruCache<string> robots = new(room: 10, name => name, forgotten.Add);
        foreach (string name in (string[])["hanzo", "bubbles", "tyrant"])
            Await(robots, name);

        robots.KeepOnly(["bubbles", "kawaii"]);
        Assert.Equal(["hanzo", "tyrant"], forgotten);
        Assert.NotNull(robots.Take("bubbles"));
    }

    static void Await(LruCache<string> shelf, string name) =>
        Assert.True(SpinWait.SpinUntil(() => shelf.Take(name) != null, TimeSpan.FromMinutes(1)), $"Nobody has read {name}.");
}
