namespace Clankdown.Tests;

public sealed class RgbTests
{
    [Theory]
    [InlineData("#FF9F1C", true)]
    [InlineData("ff9f1c", true)]
    [InlineData("#00000080", false)]        // once a blue: how much of a colour is seen stands behind an @
    [InlineData("#FFF", false)]
    [InlineData("-FF9F1", false)]
    [InlineData("", false)]
    public void A_colour_has_six_figures(string text, bool isColour) => Assert.Equal(isColour, Rgb.TryRead(text, out _));
}
