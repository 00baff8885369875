using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class PageTests
{
    [Fact]
    public void On_all_pages_texts_fit_in_every_language_and_window_and_the_keys_reach_every_control() => Assert.NoMistakes(PageCheck.Find(Texts.Languages));
}
