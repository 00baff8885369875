using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What lies in the folder content, as it is shipped.</summary>
public sealed class ShippedContentTests
{
    [Fact]
    public void All_content_is_without_mistakes() => Assert.Empty(CheckCommand.Run([]));

    [Fact]
    public void Writing_the_data_files_again_changes_none_of_them()
    {
        string content = ContentFolder.Shipped.Place;
        Assert.All(WriteCommand.Files(new DesignTables(content)), file => Assert.Equal(file.Text, File.ReadAllText(Path.Combine(content, file.Path))));
    }
}
