using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What lies in the folder content, as it is shipped.</summary>
public sealed class ShippedContentTests
{
    /// <summary>All checks of "-- check". The tests that mistype the content need their answers, too, so they run once for all.</summary>
    [Fact]
    public void All_content_is_without_mistakes() => Assert.Empty(SlipTrial.Prepare());
}
