using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What lies in the folder content, as it is shipped.</summary>
public sealed class ShippedContentTests
{
    [Fact]
    public void All_content_is_without_mistakes() => Assert.Empty(CheckCommand.Run([]));
}
