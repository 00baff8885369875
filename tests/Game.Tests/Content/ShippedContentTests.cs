using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What lies in the folder content, as it is shipped.</summary>
public sealed class ShippedContentTests
{
    /// <summary>All checks of "-- check". The tests that mistype the content need their answers, too, so they run once for all.</summary>
    [Fact]
    public void All_content_is_without_mistakes() => Assert.NoMistakes(SlipTrial.Prepare());

    /// <summary>One wrong word lets the game's code fail in many places.</summary>
    [Fact]
    public void A_stack_trace_is_shown_only_if_no_mistake_explains_it()
    {
        Check word = new(_ => ["content/tables/roster.csv:6: grade: \"bronce\" is no grade"]), code = new(_ => ["InitGame: there is no robot\n   at Ring.Open()"]);
        Assert.Equal(word.Find(null!), CheckCommand.Find([code, word]));
        Assert.Equal(code.Find(null!), CheckCommand.Find([code]));
    }
}
