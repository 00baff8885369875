using Clankdown.Desktop;

namespace Clankdown.Tests;

public sealed class ShipmentTests
{
    /// <summary>The folder "data" is only for other people's scripts.</summary>
    [Fact]
    public void Every_part_of_the_content_is_missed_when_it_is_gone() => Assert.Equal(
        Directory.EnumerateFileSystemEntries(ContentFolder.Shipped.Place).Select(Path.GetFileName).Where(part => part != "data").Order(StringComparer.Ordinal),
        Shipment.Parts.Order(StringComparer.Ordinal));
}
