/*
 * Queues messages on the shared drop-down notification and checks which of them its panel shows,
 * and in which order. A test plays its toasts, then calls Watch, which runs the game in short
 * slices and joins the texts it sees into one string. An empty string therefore means that nothing
 * was shown while it looked.
 */
namespace Clankdown.Tests;

public sealed class ToastTests : MenuTest
{
    const int Second = 60;

    static DropDownNotification Toasts => DropDownNotification.Instance;

    static Node? Panel => Node.Named("achievement_notification")?["Top/panel"] is { On: true } panel ? panel : null;

    /// <summary>What the panel says, one message after the other.</summary>
    string Watch(int seconds)
    {
        List<string> seen = [];
        for (int i = 0; i < seconds * 10; i++)
        {
            // Six steps to a look, ten looks to a second: Watch(5) looks 50 times.
            Run(Second / 10);
            // A text is added only when it differs from the last one, so a message that stays for
            // many looks is written down once.
            if (Panel is { } panel && panel.Find<Label>("label").Text is var text && seen.LastOrDefault() != text)
                seen.Add(text);
        }
        return string.Join(' ', seen);
    }

    [Fact]
    public void What_would_lie_under_a_pop_up_comes_when_that_is_closed()
    {
        PopUpController.Note("error_text", "b");
        Toasts.Play(new("a"));
        Assert.Equal("", Watch(5));
        PopUpController.Instance.ForceClose();
        Assert.Equal("a", Watch(5));
    }

    [Fact]
    public void What_a_fight_has_to_tell_is_told_once_in_the_menu()
    {
        App.DefineScene("fight", _ => { });
        App.Load("fight");
        Run(Second);
        Toasts.Play(new("a"));
        Toasts.Play(new("b"));
        // Were this repetition shown too, Watch would return "a b a", for "b" stands between the
        // two.
        Toasts.Play(new("a"));
        Assert.Equal("", Watch(5));
        Open();
        Assert.Equal("a b", Watch(11));
    }

    [Fact]
    public void A_notice_stays_while_the_next_page_has_its_place_and_never_comes_back()
    {
        Toasts.Play(new("a", 1, 9));
        Assert.Equal("a", Watch(3));
        MainMenuContoller.Open<SettingScreen>();
        Assert.Equal("a", Watch(1));
        MainMenuContoller.Open<DailyRewardScreen>();
        Assert.Equal("", Watch(1));
        Menu.StartAt<LandingScreen>();
        Assert.Equal("", Watch(5));
    }

    /// <summary>"!" is urgent. Each takes 1 s to come, 1 s there, 1 s to go.</summary>
    [Theory]
    [InlineData("a b !c", "c a b")]
    [InlineData("!a !b c", "b a c")]              // the first urgent one behind the first message goes first, even before an urgent one
    [InlineData("a", "a")]
    public void Messages_come_one_after_the_other_and_an_urgent_one_first(string sent, string shown)
    {
        foreach (string message in sent.Split(' '))
            Toasts.Play(new(message.TrimStart('!'), bHighPriority: message[0] == '!'));

        Assert.Equal(shown, Watch(seconds: 11));
        Toasts.Play(new("later"));
        Assert.Equal("later", Watch(seconds: 5));
    }

    [Fact]
    public void What_comes_meanwhile_waits_for_its_turn()
    {
        Toasts.Play(new("a"));
        Toasts.Play(new("b"));
        // After two seconds "a" is still on its way. The urgent one comes last all the same, so it
        // does not overtake "b"; the remaining seven seconds fit into the nine watched.
        Run(Second * 2);
        Toasts.Play(new("urgent", bHighPriority: true));

        Assert.Equal("a b urgent", Watch(seconds: 9));
    }
}
