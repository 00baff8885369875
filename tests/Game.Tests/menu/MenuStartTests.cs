/*
 * Follows the menu from its start into a fight and back, and checks what is paid, shown and saved
 * on the way. The starting page is steered by state set before Open: the last fight and its end,
 * the reached works and the last works won. Since the MenuTest constructor has opened the scene
 * already, these tests load it a second time to let that state take effect. The way into a fight
 * is checked by the energy level and by the scene that is loaded.
 */
using Clankdown.Art;

namespace Clankdown.Tests;

public sealed class MenuStartTests : MenuTest
{
    /// <summary>
    /// Enough steps for another attempt at saving, so each Run of this length shows the outcome of
    /// one more try.
    /// </summary>
    const int StepsBetweenTries = 200;

    [Theory]
    [InlineData("none", FightEnd.None, false, typeof(LandingScreen))]
    [InlineData(nameof(CareerFight), FightEnd.Lost, true, typeof(PreFightScreen))]
    [InlineData(nameof(CareerFight), FightEnd.Left, true, typeof(PreFightScreen))]
    [InlineData(nameof(CareerFight), FightEnd.Won, true, typeof(FightRewardScreen))]
    [InlineData(nameof(ChallengeFight), FightEnd.Left, false, typeof(ChallengePrefightScreen))]
    [InlineData(nameof(ChallengeFight), FightEnd.Won, false, typeof(ChallengeResultScreen))]
    [InlineData(nameof(ExhibitionFight), FightEnd.Won, false, typeof(LandingScreen))]
    [InlineData(nameof(ExhibitionFight), FightEnd.Left, true, typeof(PreFightScreen))]
    public void It_begins_where_the_last_fight_leads(string kind, FightEnd end, bool isFromCareer, Type shown)
    {
        // FightEnd.None stands for no last fight at all, so Last becomes null rather than a fight
        // without an end.
        Fights.Last = end == FightEnd.None ? null : new(SampleFights.Make(kind, isFromCareer)) { End = end };
        Open();
        Assert.Equal(shown, Page);
        Assert.Null(Menu.PageBehind);
    }

    /// <summary>A later version may pay for more fights: a player far ahead gets it, and is not led to those ladders.</summary>
    [Theory]
    [InlineData(0, typeof(PreFightScreen))]
    [InlineData(4, typeof(LandingScreen))]
    public void An_unpaid_reward_comes_first_and_alone_if_its_works_was_left_long_ago(int works, Type next)
    {
        (Career.Reached, Saved.Game.LastWorksWon) = (new(works, 1), works - 1);
        // LastWorksWon is one less than the reached works, for example 3 for works 4, so a reward
        // is still owed in both cases.
        Career.Playing = Career.Reached;
        Open();
        Assert.Equal(typeof(FightRewardScreen), Page);
        Await(() => Shown("CollectBtn") != null);
        Press("CollectBtn");
        Await(() => Page != typeof(FightRewardScreen));
        Assert.Equal(next, Page);
    }

    [Fact]
    public void Nothing_is_paid_before_the_fight_begins_and_the_arena_follows_after_the_loading_scene()
    {
        ArtContent.Register();
        Loading.TipsSeen = 8;                     // four times advice, four times gossip
        MainMenuContoller.Open<PreFightScreen>();
        // Read before the detour to the buffs, because neither opening that page nor coming back
        // may cost energy.
        int level = Saved.Game.Team[0].Energy.Level;
        Press("BuffButton");
        Assert.Equal(typeof(EditBuffScreen), Page);
        Key(Engine.Key.Escape);                         // closes what is explained there
        Key(Engine.Key.Escape);
        Assert.Equal((typeof(PreFightScreen), level), (Page, Saved.Game.Team[0].Energy.Level));

        Press("Fightbutton");
        Menu.Node.Own<WayToFight>().Go(Menu.Screen<PreFightScreen>().Fight);            // a second press
        Run(60);
        // The cost is taken off once although the fight was asked for twice; a double charge would
        // leave a lower level.
        Assert.Equal(level - Career.Playing.LadderInfo.m_iEnergyCost, Saved.Game.Team[0].Energy.Level);
        Assert.Equal(("Loading", $"{Career.Playing.LadderInfo.m_eArena}"), (App.Scene, SceneChange.Scene));
        Assert.Equal("tip_text_5", App.Top.Find<Label>("TipText").Term);
        Await(() => App.Scene == SceneChange.Scene);
    }

    [Theory]
    [InlineData(0, true, false)]
    [InlineData(1, true, true)]
    [InlineData(1, false, false)]
    public void The_way_into_a_fight_leads_by_the_buffs_once_when_the_player_has_the_first(int owned, bool isNew, bool isShown)
    {
        // The detour needs both an owned THUG_WAYS card and ShowBuffInfo at 1. Only then is the
        // scene still GameMenu after 60 steps.
        Saved.Game.m_buffCards[(int)eBuffs.THUG_WAYS] = (byte)owned;
        Prefs.Set("ShowBuffInfo", isNew ? 1 : 0);
        MainMenuContoller.Open<PreFightScreen>();
        Press("Fightbutton");
        Run(60);
        Assert.Equal(isShown ? "GameMenu" : "Loading", App.Scene);
    }

    [Fact]
    public void A_disk_that_takes_no_more_is_told_once_and_all_is_saved_when_there_is_room()
    {
        ExpectedErrors.Add("could not be written");
        // A directory takes the name settings.txt.new, so no file can be written there and saving
        // fails until it is deleted.
        string settings = Path.Combine(Host.Folder, "settings.txt"), obstacle = Directory.CreateDirectory(settings + ".new").FullName;
        Saved.Wallet.IncreaseEnergyUnitsByValue(77, eProcessType.FREE);
        Run(StepsBetweenTries);
        Assert.Equal(Texts.Of("ui_save_refused"), PopUpController.Instance.Node.Find<Label>("Pop1TopMsg").Text);

        Press("Center_Btn");
        // More tries fail in this time, but the message that the player has closed must not come
        // up again.
        Run(StepsBetweenTries);
        Assert.False(PopUpController.IsOpen);

        // Nothing in the wallet changes after this, so the 77 found in the file comes from the
        // change that was refused before.
        Directory.Delete(obstacle);
        Run(StepsBetweenTries);
        Assert.Contains("\"energy\":\"77\"}\n", File.ReadAllText(settings));
    }
}
