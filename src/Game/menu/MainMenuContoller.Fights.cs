using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>The ways out of the menu: into a fight, and out of the game.</content>
public sealed partial class MainMenuContoller
{
    const string Silence = "DUMMY_MUSIC";
    const float SecondsToBuffs = 0.5f;      // meanwhile the batteries show what the fight costs

    bool _isLeaving;


    /// <summary>Called by the fight button: leads to the choice of buffs. The player can still come back from there, and only pays when the fight begins.</summary>
    public void NavigateToEditBuffScreen()
    {
        if (_isLeaving)
            return;

        _isLeaving = true;
        After(SecondsToBuffs, AskForBuffs);
    }

    /// <param name="buffs">One for each robot of the team.</param>
    public void BeginFight(eBuffs[] buffs)
    {
        ChosenFight.Now.TakeBuffs(buffs);
        NavigateToIngame();
    }

    public void NavigateToIngame()
    {
        if (Instance == null)
            return;                         // already leaving: a click and a key in the same step must not pay twice

        Entry.Begin();
        if (ChosenFight.Now.Mode == eGameModes.LADDER)
        {
            MenuSounds.Play(eSoundName.X5_sfx_fight_button);
            CountFight();
        }
        Instance = null;
        Sounds.Music.Stop();
        Sounds.Music.Play(Silence, start: false);
        SceneChange.To(ChosenFight.Now.Arena);
    }

    /// <summary>Called when Escape is pressed on the first screen.</summary>
    public static void AskToQuit()
    {
        Reels.Interrupt(Reels.Exit);
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("exit_title"), Texts.Of("exit_message"))
        {
            Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: Quit), Texts.Of("no_text")],
        });
    }

    static void Quit()
    {
        Log.Debug("QUIT Clicked");
        App.Current.Quit();
    }

    /// <summary>Skips the choice of buffs if the player has none and cannot buy any.</summary>
    void AskForBuffs()
    {
        _isLeaving = false;
        if (Buffs.All.Any(IsInReach) || !EqualChances.CanPay)
            PushScreen(EDIT_BUFF_SCREEN);
        else
            BeginFight([.. Enumerable.Repeat(eBuffs.NONE, Garage.TeamSize)]);

        static bool IsInReach(eBuffs buff) => PlayerGameData.Instance.GetBuffCardQuantity(buff) > 0
            || ShopData.Instance.GetItemDataFromItemName($"{buff}") is { } item && Price.OfBuff(item).IsWithin(PlayerGameData.Instance.m_Wallet);
    }

    static void CountFight()
    {
        string place = $"{Career.Playing}";
        PlayerRobotCardInfo?[] team = [.. Enumerable.Range(0, Garage.TeamSize)
            .Select(Garage.Instance.Team.ElementAtOrDefault)];
        string names = Fields(team.Select(robot => robot?.m_strRobotName));
        string levels = Fields(team.Select(robot => robot?.CurrentLevel.ToString()));
        string boosts = Fields(Enumerable.Range(0, Garage.TeamSize)
            .Select(i => i < Garage.Instance.Boosts.Count ? $"{Garage.Instance.Boosts[i]}" : ""));
        string synergy = ChosenFight.Now.PlayersSynergy == ePassiveSkills.None ? "No" : "Yes";
        Analytics.Send("Fight_Start", $"{place}{names}{boosts};{synergy}");
        Analytics.Send("Fight_Start_Level", place + names + levels);

        static string Fields(IEnumerable<string?> values) => string.Concat(values.Select(value => ";" + value));
    }
}
