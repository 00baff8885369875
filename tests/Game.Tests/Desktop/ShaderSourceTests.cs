using System.Text.RegularExpressions;
using Clankdown.Desktop.Picture;

namespace Clankdown.Tests;

public sealed partial class ShaderSourceTests
{
    /// <summary>As a driver counts them: "#line 7 2" says that the next line is the seventh of the third file.</summary>
    [Theory]
    [InlineData("pool.fs")]
    [InlineData("robot.fs")]
    public void A_mistake_is_found_in_the_file_and_line_where_it_stands(string shader)
    {
        ShaderSource source = new(ContentFolder.Shipped, shader, "#define TIER 2");
        (int file, int line, int compared) = (0, 0, 0);
        foreach (string text in source.Text.Split('\n').SkipWhile(text => !Jump().IsMatch(text)))
        {
            if (Jump().Match(text) is { Success: true } jump)
            {
                (line, file) = (int.Parse(jump.Groups[1].Value), int.Parse(jump.Groups[2].Value));
                continue;
            }
            if (text.Length > 0)
            {
                string[] place = source.Find([$"{file}:{line}(1): error: here"])!.Split(':');
                Assert.Equal(text, ContentFolder.Shipped.Text(place[0]["content/".Length..])!.Split('\n').ElementAtOrDefault(int.Parse(place[1]) - 1));
                compared++;
            }
            line++;
        }
        Assert.True(compared > 50);
    }

    [GeneratedRegex(@"^#line (\d+) (\d+)$")]
    private static partial Regex Jump();
}
