using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class MenuViewTests
{
    /// <summary>German has the longest texts.</summary>
    [Fact]
    public void Whatever_the_running_menu_shows_fits_and_can_be_reached_by_keys() =>
        Assert.NoMistakes(MenuCheck.Find([.. Texts.Languages.OrderByDescending(language => language == "German").Take(Amount.Of(sample: 1, full: 10))]));
}
