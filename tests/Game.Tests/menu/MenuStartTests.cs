using Clankdown.Art;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class MenuStartTests : MenuTest
{
    const int StepsBetweenTries = 200;

    [Theory]
    [InlineData("none", FightEnd.None, "", LANDING_SCREEN, true)]
    [InlineData(nameof(CareerFight), FightEnd.Lost, LADDER_SELECTION_SCREEN, LADDER_SELECTION_SCREEN, false)]
    [InlineData(nameof(CareerFight), FightEnd.Left, PREFIGHT_SCREEN, PREFIGHT_SCREEN, false)]
    [InlineData(nameof(CareerFight), FightEnd.Won, PREFIGHT_SCREEN, FIGHT_REWARD_SCREEN, false)]
    [InlineData("none", FightEnd.Won, CHALLENGE_RESULT_SCREEN, LANDING_SCREEN, true)]          // there was no fight
    [InlineData(nameof(ExhibitionFight), FightEnd.Won, LANDING_SCREEN, LANDING_SCREEN, false)]
    public void It_begins_where_the_last_fight_leads(string kind, FightEnd end, string wanted, string shown, bool isRecorded)
    {
        SceneChange.Page = wanted;
        FightAnalysisData.Begin(Fights.Make(kind)).End = end;
        Open();
        Assert.Equal(shown, Menu.CurrentScreenName);
        Assert.Equal(isRecorded ? 1 : 0, MainMenuContoller.Instance!.WayBack.Count);
    }

    [Fact]
    public void Nothing_is_paid_before_the_fight_begins_and_the_arena_follows_after_the_loading_scene()
    {
        ArtContent.Register();
        PlayerGameData.Instance.m_Wallet.GoldPoint = 100;
        Loading.TipsSeen = 8;                     // four times advice, four times gossip
        Menu.PushScreen(PREFIGHT_SCREEN);
        int level = Garage.Instance.Team[0].Energy.Level;
        GoOn();
        Key(Engine.Key.Escape);                         // closes what is explained there
        Key(Engine.Key.Escape);
        Assert.Equal(PREFIGHT_SCREEN, Menu.CurrentScreenName);
        GoOn();
        Assert.Equal(level, Garage.Instance.Team[0].Energy.Level);

        Press("next_button");
        Assert.Equal(level - Career.Playing.LadderInfo.m_iEnergyCost, Garage.Instance.Team[0].Energy.Level);
        Assert.Equal(("Loading", $"{Career.Playing.LadderInfo.m_eArena}"), (App.Scene, SceneChange.Scene));

        Await(() => App.Top["laodingtext"].On);
        Run(60 * 20);                                   // it waits for whoever still reads: here is the place for advice
        Assert.Equal(("Loading", $"tip_text_{(int)Tip.Arrow}"), (App.Scene, App.Top.Search<Label>("TipText").Term));
        Key(Engine.Key.Space);
        Await(() => App.Scene == SceneChange.Scene);

        void GoOn()
        {
            Press("Fightbutton");
            Menu.Node.Own<WayToFight>().ChooseBuffs(Menu.Screen<PreFightScreen>().Fight);            // a second press
            Run(60);
            Assert.Equal(EDIT_BUFF_SCREEN, Menu.CurrentScreenName);
        }
    }

    /// <summary>Three places for buffs are of no use to a player who has none and can buy none.</summary>
    [Theory]
    [InlineData(-1, 0, false)]
    [InlineData(-1, 1, true)]
    [InlineData(0, 0, true)]
    public void Who_can_have_no_buff_is_not_asked_for_one(int goldOverCheapest, int owned, bool isAsked)
    {
        int cheapest = ShopData.Instance.m_buffDataList.Where(buff => buff.GoldPrice > 0).Min(buff => buff.GoldPrice);
        (PlayerGameData.Instance.m_Wallet.GoldPoint, PlayerGameData.Instance.m_Wallet.DigiPoint) = (cheapest + goldOverCheapest, 0);
        PlayerGameData.Instance.m_buffCards[(int)eBuffs.THUG_WAYS] = (byte)owned;
        Menu.PushScreen(PREFIGHT_SCREEN);
        Press("Fightbutton");
        Run(60);
        Assert.Equal(isAsked ? "GameMenu" : "Loading", App.Scene);
    }

    [Fact]
    public void A_disk_that_takes_no_more_is_told_once_and_all_is_saved_when_there_is_room()
    {
        ExpectedErrors.Add("could not be written");
        string settings = Path.Combine(Host.Folder, "settings.txt"), obstacle = Directory.CreateDirectory(settings + ".new").FullName;
        PlayerGameData.Instance.m_Wallet.IncreaseEnergyUnitsByValue(77, eProcessType.FREE);
        Run(StepsBetweenTries);
        Assert.Equal(Texts.Of("ui_save_refused"), PopUpController.Instance.Node.Search<Label>("Pop1TopMsg").Text);

        Press("Center_Btn");
        Run(StepsBetweenTries);
        Assert.False(PopUpController.Instance.bIsOnScreen);

        Directory.Delete(obstacle);
        Run(StepsBetweenTries);
        Assert.Contains("|||77\n", File.ReadAllText(settings));
    }

    /// <summary>Slots that have paid (-1) pay no more; the paying days take what is left.</summary>
    [Theory]
    [InlineData("0,1,2", "7 11 13")]
    [InlineData("-1,-1,2", "7")]
    [InlineData("-1,-1,-1", "")]
    public void Players_who_stay_away_are_reminded_and_sometimes_paid(string slots, string payingDays)
    {
        Prefs.Set("LocalPushRewardArray", slots);
        Run(120);
        string stored = Prefs.GetText("LocalNotifications");
        IEnumerable<string> days = System.Text.RegularExpressions.Regex.Matches(stored, @"inactivereward,\d+,\d,(\d+)").Select(match => match.Groups[1].Value);
        Assert.Equal(payingDays, string.Join(' ', days));
        Assert.Equal(7, System.Text.RegularExpressions.Regex.Count(stored, "\"pnid\""));
    }
}
