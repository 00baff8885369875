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
}
