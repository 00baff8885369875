/*
 * Tests what the screen shows during a quick time event: the arrow, the hint for keys or mouse,
 * the figure, the bar, the shield and the word for a late answer. A test starts a special or a
 * punch, waits until the event or its arrow is there, and then sets InputPercentage or sends an
 * input. The display follows in the steps run afterwards, so a step has to pass before anything is
 * compared.
 */
namespace Clankdown.Tests;

public sealed class QuickTimeDisplayTests : ArenaTest
{
    static Label Percentage => App.Current.Top.Find<Label>("QTEText");
    static Node Bar => App.Current.Top["QTEBar"];

    /// <summary>The player's special grows with the inputs, a rival's shrinks; the figure is cut to whole per cent.</summary>
    [Theory]
    [InlineData(true, 0, 0, "", "QTESpecialTap")]
    [InlineData(true, 0.5f, 150, "damage_text", "QTESpecialTap")]
    [InlineData(false, 0.5f, 25, "defence_text", "QTESpecialTapDefanece")]
    [InlineData(false, 0.75f, 37, "defence_text", "QTESpecialTapDefanece")]
    public void A_special_shows_what_to_do_and_what_it_is_worth(bool isPlayers, float progress, int share, string kind, string arrow)
    {
        Fight();
        AnimationController attacker = isPlayers ? Player : Rival;
        attacker.specialMeter.FillToMax();
        attacker.Special.Try(eCharacterState.SP1);
        Until(() => App.Top[arrow].On, 120);
        Teams.QuickTime.InputPercentage = progress;
        Run(1);
        // Without progress there is no figure at all, not one of zero. The rival's rows fit half
        // the progress in per cent: 0.5 gives 25, and 0.75 gives 37.5, which is cut to 37.
        string text = kind == "" ? "" : Texts.Say($"ui_event_share|{share}|{Texts.Of(kind)}");
        Assert.Equal((text, progress), (Percentage.Text, Bar["fill"].Own<Sprite>().Fill));
        Run(10);
        Assert.Equal(1, Bar.Scale.X);           // also while it is empty: it shows what is to be filled

        Until(() => !Teams.QuickTime.IsActive, 300);
        Assert.False(App.Top[arrow].On);
        // The arrow has to be off as soon as the event ends, whereas the figure and the bar get
        // 150 steps to shrink to nothing.
        Run(150);
        Assert.Equal((0, 0), (Percentage.Node.Scale.X, Bar.Scale.X));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_special_shows_its_keys_only_to_whoever_uses_keys(bool hasKeys)
    {
        Fight();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        // A key pressed before the arrow appears is what marks the player as one who uses keys;
        // without it the mouse is shown.
        if (hasKeys)
            Key(FightKeys.Light);
        Until(() => App.Top["QTESpecialTap"].On, 120);
        Assert.Equal((hasKeys, !hasKeys), (App.Top["QTESpecialTap"]["keys"].On, App.Top["QTESpecialTap"]["mouse"].On));
    }

    [Theory]
    [InlineData(15, "combo_missed_text")]
    [InlineData(45, "")]            // that was meant for something else
    public void Whoever_follows_an_arrow_too_late_is_told(int steps, string word)
    {
        Fight();
        Player.SetState(eCharacterState.LP3, 0);
        Until(() => Teams.QuickTime.IsActive, 60);
        // The event runs out unanswered. Up pressed 15 steps later still counts as a late answer,
        // 45 steps later it does not.
        Until(() => !Teams.QuickTime.IsActive, 90);
        Run(steps);
        Key(Engine.Key.Up);
        Assert.Equal(Texts.Say(word), App.Top.Find<Label>("MissText").Text);
    }

    [Fact]
    public void The_shield_comes_with_the_first_right_answer()
    {
        Fight();
        Rival.specialMeter.FillToMax();
        Rival.Special.Try(eCharacterState.SP1);
        Until(() => Teams.QuickTime.IsActive && IsShown("QTESpecialTapDefanece"), 120);
        // The arrow alone must not raise the shield; the tap below does.
        Assert.DoesNotContain(RobotPaint.Shield, Player.robotConfiguration.m_objMaterialList[0].Keywords);
        Teams.QuickTime.ReceiveInputs(SwipeDirection.Tap);
        Run(1);
        Assert.Contains(RobotPaint.Shield, Player.robotConfiguration.m_objMaterialList[0].Keywords);
    }

    [Fact]
    public void The_share_of_inputs_rises_slowly_and_falls_at_once()
    {
        Fight();
        Sprite bar = Bar["light/fill"].Own<Sprite>();
        Teams.QuickTime.InputPercentage = 0.6f;
        Run(60);
        // Sixty steps raise the fill by 0.5, compared to three decimals because it grows in small
        // parts. At that pace the missing 0.1 takes 12 steps more, so the next sixty are enough to
        // reach 0.6 exactly.
        Assert.Equal(0.5f, bar.Fill, 3);
        Run(60);
        Assert.Equal(0.6f, bar.Fill);

        Teams.QuickTime.InputPercentage = 0;
        Run(1);
        Assert.Equal(0, bar.Fill);
    }
}
