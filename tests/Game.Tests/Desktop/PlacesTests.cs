using Clankdown.Art;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed class PlacesTests : GameTest
{
    [Fact]
    public void An_arena_that_makes_room_leaves_the_graphics_card()
    {
        Start();
        List<Mesh> forgotten = [];
        Places places = new(Shipped, forgotten.AddRange);
        Arena[] seen = [.. new[] { "dojo", "subway", "rooftop" }.Select(Read)];
        Assert.Equal(seen[0].Meshes, forgotten);

        Arena Read(string name)
        {
            Arena? arena = null;
            AwaitWorkers(() => (arena = places.Take(name)) != null);
            return arena!;
        }
    }
}
