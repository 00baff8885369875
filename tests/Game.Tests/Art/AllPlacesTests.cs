using Clankdown.Art;

namespace Clankdown.Tests;

public sealed class AllPlacesTests
{
    [Fact]
    public void Every_place_can_be_read_before_and_after_its_foreman_is_beaten()
    {
        foreach (string name in ContentFolder.Shipped.List("arenas").Where(path => path.Count(c => c == '/') == 1))
            foreach (bool won in new[] { false, true })
                Assert.NotEmpty(ArenaReader.Load(ContentFolder.Shipped, name["arenas/".Length..], won).Keys);
    }
}
