/*
 * Puts a label and a TypeEffect on one card, runs a number of steps and reads back how much of the
 * text the label shows. Type has to set the text before it adds the effect and its speed.
 */
namespace Clankdown.Tests;

/// <summary>Texts that are typed.</summary>
public sealed class DisplayTests : EngineTest
{
    const int Second = 60;

    public DisplayTests() => Card = new("card");

    Node Card { get; }

    [Theory]
    [InlineData("Hi.", 0, "")]
    [InlineData("Hi.", 1, "H")]
    [InlineData("Hi.", 2, "Hi")]
    [InlineData("Hi.", 8, "Hi.")]
    [InlineData("[ff0000]Red[-] x", 2, "[ff0000]Re")]                   // a colour is no letter
    [InlineData("A!B", 5, "A!")]
    [InlineData("A!B", 6, "A!B")]                                       // after a stop it waits four times as long
    public void A_text_is_typed_letter_by_letter(string text, int steps, string shown)
    {
        // At 60 letters a second each step brings one letter. "A!" is there after two steps, and
        // "B" needs four more, hence the sixth.
        TypeEffect typing = Type(text, lettersPerSecond: 60);

        Run(steps);

        Assert.Equal(shown, typing.Node.Own<Label>().Text);
    }

    [Fact]
    public void A_touch_shows_the_text_at_once_and_the_end_is_told_once()
    {
        TypeEffect.Finished.Listeners += () => Say("finished");
        TypeEffect typing = Type("A long text that nobody wants to wait for", lettersPerSecond: 10);
        Run(3);
        Touch(0, 0);
        Lift(0, 0);

        // The 41 letters would take about four seconds, so only the touch can have brought them
        // all within this one.
        Run(Second);
        Assert.Equal("finished", Journal);
        Assert.Equal("A long text that nobody wants to wait for", typing.Node.Own<Label>().Text);

        typing.Enabled = true;
        Run(Second * 6);
        Assert.Equal("finished", Journal);
    }

    TypeEffect Type(string text, int lettersPerSecond)
    {
        Card.Add<Label>().Text = text;
        TypeEffect typing = Card.Add<TypeEffect>();
        typing.charsPerSecond = lettersPerSecond;
        return typing;
    }
}
