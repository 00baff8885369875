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

        SpinWait.SpinUntil(() => shelf.Take("dojo") != null);
        Assert.Null(shelf.Take("subway"));
        Assert.NotNull(shelf.Take("dojo"));
        Assert.Empty(forgotten);

        mayRead.Set();
        SpinWait.SpinUntil(() => shelf.Take("subway") != null);
        Assert.Equal(["dojo"], forgotten);

        string Read(string name)
        {
            if (name != "dojo")
                mayRead.Wait();
            return name;
        }
    }
}
