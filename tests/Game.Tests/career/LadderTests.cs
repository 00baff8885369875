
namespace Clankdown.Tests;

public sealed class LadderTests : MenuTest
{
    const int All = 511;            // one bit for each foreman

    public LadderTests() => Prefs.Set("ForemenMet", All);

    static PlayerGameData Game => Saved.Game;

    /// <summary>A single fight of the second ladder is won; the player presses the first.</summary>
    [Theory]
    [InlineData("Left_Btn", "0 0", typeof(PreFightScreen))]
    [InlineData("Right_Btn", "1 1", typeof(LadderScreen))]
    public void A_ladder_left_halfway_begins_anew_if_the_player_wants_that(string answer, string place, Type screen)
    {
        Career.Playing = Career.Reached = new(0, 1, 1);
        Saved.Story.BeginLadder(0, 1);
        MainMenuContoller.Open<LadderScreen>();
        Run(60);
        Press(Card(0));
        Run(60);
        Press(answer);
        Run(60);
        Assert.Equal((place, screen), ($"{Career.Playing.Ladder} {Career.Playing.Fight}", Page));
    }

    /// <summary>The bonus of a ladder comes once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_finished_ladder_promises_what_it_still_pays(bool isPaid)
    {
        Career.Playing = Career.Reached = new(0, 1);
        if (isPaid)
            Prefs.Set("completedTier0_Ladder_0", 1);
        MainMenuContoller.Open<LadderScreen>();
        Run(60);
        StructLadderInfo ladder = new CareerPlace(0, 0).LadderInfo;
        int bonus = ladder.m_iBonousCoins, all = bonus + ladder.m_ListFightInfo.Sum(fight => fight.m_iCoinsGain);
        Assert.InRange(bonus, 1, all);
        Assert.EndsWith($" {(isPaid ? all - bonus : all)}", Ladders.Find<Label>("Bottom/Tier/Grid_bottom/Ladder_1/Reward_value_txt").Text);
    }

    [Fact]
    public void Of_a_closed_ladder_the_foreman_says_so()
    {
        Saved.Story.BeginLadder(0, 0);
        MainMenuContoller.Open<LadderScreen>();
        Run(60);
        Press(Card(1));
        Run(30);
        Assert.Equal(typeof(LadderScreen), Page);
        Assert.Equal(Texts.Of("battle_lock"), Foreman?.Find<Label>("Center/tauntBg/taunt_title").Text);
    }

    /// <summary>Once, not each time that the page comes back.</summary>
    [Theory]
    [InlineData(0, 0, "foreman_visit_Tier1")]
    [InlineData(1, 3, "foreman_again_Tier2")]
    [InlineData(1, 2, "")]
    public void A_foreman_greets_its_visitors_and_who_comes_back_after_defeats(int works, int defeats, string words)
    {
        (Game.LastWorksWon, Career.Reached, Career.Playing) = (0, new(1, 0), new(works, 0));
        Saved.Story.BeginLadder(1, 0);
        Career.Tries = defeats;
        MainMenuContoller.Open<LadderScreen>();
        Run(60);
        Assert.Equal(words != "", Foreman != null);
        if (words == "")
            return;

        Assert.Equal(Texts.Of(words), Foreman!.Find<Label>("Center/tauntBg/taunt_msg1").Text);
        MainMenuContoller.Open<LandingScreen>();
        Run(60);
        MainMenuContoller.Open<LadderScreen>();
        Run(60);
        Assert.Null(Foreman);
    }

    /// <summary>The foreman's card stays in place and hides what lies behind it.</summary>
    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    [InlineData(1680)]
    public void The_ladder_being_played_is_in_view(float width)
    {
        const int Tier = 7, Ladder = 5;
        Host.Window = new(width, 720);
        Career.Playing = Career.Reached = new(Tier, Ladder);
        MainMenuContoller.Open<LadderScreen>();
        Run(200);

        HitBox card = Card(Ladder).Own<HitBox>(), foreman = Ladders.Find<HitBox>("BottomRight/Panel/Ladder_7/MainImage");
        Assert.InRange(card.Shown.Low.X, -width / 2, width / 2);
        Assert.InRange(card.Shown.High.X, -width / 2, foreman.Shown.Low.X);
    }

    static Node? Foreman => App.Current.Top.All<TierTauntScreen>().SingleOrDefault()?.Node;

    Node Ladders => App.Top.All<LadderScreen>().Single().Node;

    Node Card(int ladder) => Ladders[$"Bottom/Tier/Grid_bottom/Ladder_{ladder + 1}/MainImage"];
}
