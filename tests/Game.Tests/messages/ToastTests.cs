using System.Numerics;

namespace Clankdown.Tests;

public sealed class ToastTests : EngineTest
{
    const int Second = 60;

    static DropDownNotificationConroller Toasts => DropDownNotificationConroller.Instance;

    static Label Message => Shown("achievement_notification").Find<Label>("Top/panel/label");

    /// <summary>What the panel says, each time it has come in.</summary>
    string Watch(int seconds)
    {
        List<string> seen = [];
        for (int i = 0; i < seconds * 10; i++)
        {
            Run(Second / 10);
            if (Message.Node.Parent!.Position.X < 0 && seen.LastOrDefault() != Message.Text)
                seen.Add(Message.Text);
        }
        return string.Join(' ', seen);
    }

    [Fact]
    public void While_somebody_explains_something_there_the_message_leaves_and_the_others_wait()
    {
        Toasts.Play("a", 1, 9, bHigherPriority: false);
        Toasts.Play("b", 1, 1, bHigherPriority: false);
        Assert.Equal("a", Watch(3));
        Toasts.Hold(true);
        Run(Second);
        Assert.Equal("", Watch(9));
        Toasts.Hold(false);
        Assert.Equal("b", Watch(3));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_would_lie_under_a_pop_up_or_over_a_cutscene_comes_when_that_is_over(bool isFilm)
    {
        Film? film = isFilm ? Clankdown.Game.Film.Make(Rings.Of(0)) : null;
        film?.Enabled = false;          // it has no shots
        if (film == null)
            PopUpController.Instance.Note("error_text", "b");
        Toasts.Play("a", 1, 1, bHigherPriority: false);
        Assert.Equal("", Watch(5));
        PopUpController.Instance.ForceClose();
        film?.Node.Destroy();
        Assert.Equal("a", Watch(5));
    }

    /// <summary>"!" is urgent. Each takes 1 s to come, 1 s there, 1 s to go.</summary>
    [Theory]
    [InlineData("a b !c", "c a b")]
    [InlineData("!a !b c", "b a c")]              // the first urgent one behind the first message goes first, even before an urgent one
    [InlineData("a", "a")]
    public void Messages_come_one_after_the_other_and_an_urgent_one_first(string sent, string shown)
    {
        foreach (string message in sent.Split(' '))
            Toasts.Play(message.TrimStart('!'), 1, 1, message[0] == '!');

        Assert.Equal(shown, Watch(seconds: 11));
        Toasts.Play("later", 1, 1, bHigherPriority: false);
        Assert.Equal("later", Watch(seconds: 5));
    }

    [Fact]
    public void What_comes_meanwhile_waits_for_its_turn()
    {
        Toasts.Play("a", 1, 1, bHigherPriority: false);
        Toasts.Play("b", 1, 1, bHigherPriority: false);
        Run(Second * 2);
        Toasts.Play("urgent", 1, 1, bHigherPriority: true);

        Assert.Equal("a b urgent", Watch(seconds: 9));
    }

    /// <summary>However much there is to say, titles on the left stay free.</summary>
    [Theory]
    [InlineData("a", 130, 56)]
    [InlineData("mmmm mmmm mmmm mmmm mmmm mmmm mmmm mmmm", 551, 140)]
    public void A_panel_is_as_large_as_its_words(string message, float atMost, float highAtMost)
    {
        Toasts.Play(message, 0, 0, bHigherPriority: false);
        Run(Second * 2);

        Vector2 panel = Message.Node.Parent!.Own<Sprite>().Size;
        Assert.InRange(panel.X, Message.Size.X + 50, atMost);
        Assert.InRange(panel.Y, Message.HeightIn(Message.Size.X), highAtMost);
    }

    [Fact]
    public void Each_scene_has_a_panel_of_its_own()
    {
        Toasts.Play("a", 1, 1, bHigherPriority: false);
        App.DefineScene("other", _ => { });
        App.Load("other");
        Run(2);
        Toasts.ReloadController();
        Assert.Null(Node.Named("achievement_notification"));

        Toasts.Play("b", 1, 1, bHigherPriority: false);
        Assert.Equal("b", Watch(seconds: 5));
    }
}
