using Clankdown.Bot;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <content>The way from fight to fight.</content>
sealed partial class Climber
{
    const float Evening = 2 * 3600, Night = 22 * 3600;
    const int TriesAlone = 2;

    /// <summary>The buttons that lead from a page towards the next fight, in order of preference. From any other page, Escape does.</summary>
    static readonly Dictionary<Type, string[]> Road = new()
    {
        [typeof(LandingScreen)] = ["career_img"],
        [typeof(DailyRewardScreen)] = ["collect_button", "ok_button"],
        [typeof(TierSelectScreen)] = ["CloseBackGround", "Tier{0}"],
        [typeof(LadderScreen)] = ["CloseBackGround", "Ladder_{1}"],
        [typeof(PreFightScreen)] = ["SecFtueTransBgBtn", "Fightbutton", "PlayerSynBg", "flipButton"],
        [typeof(EditBuffScreen)] = ["info_bg", "next_button"],
        [typeof(FightRewardScreen)] = ["CollectBtn"],
        [typeof(AchievementUnlockScreen)] = ["collect_button", "NextBtn"],
        [typeof(TierUnlockScreen)] = ["button_back"],
    };

    /// <summary>The control that each lesson in the menu asks for.</summary>
    static readonly Dictionary<Lesson, string> Lessons = new()
    {
        [Lesson.FirstFight] = "FirstFight/BottomRight/Control/Fightbutton",
        [Lesson.OpenQuests] = "QuestButtonImage",
        [Lesson.GoToShop] = "button_store",
        [Lesson.ChooseRobot] = "005_skarnveld",
        [Lesson.BuyRobot] = "2_gold_buy/buy",
        [Lesson.OpenTeam] = "OpenTeam/Center/Control/EditButton",
        [Lesson.PutRobotIntoTeam] = "edit_team_screen/Bottom/ScrollBg/ScrollViewContainer/ScrollView/Grid",
        [Lesson.LeaveTeam] = "LeaveTeam/TopLeft/Control/button_back",
        [Lesson.SecondFight] = "SecondFight/BottomRight/Control/Fightbutton",
    };

    BaseScreen _page = null!;
    int _preparedFor = -1, _helpedFor = -1;

    void Walk(MainMenuContoller menu)
    {
        if (menu.Page is not { } page)
            return;

        _page = page;
        Diary.See("page", page.Node.Name);
        if (PopUpController.IsOpen)
            Answer();
        else if (Course.IsActive && _page is not FightRewardScreen && Lessons.TryGetValue(Course.Now.Lesson, out string? control))
            _ = Press("Close_Btn") || Press(control);
        else if (QuestMenuController.Instance?.AnyPanelOpened() == true)
            CollectTasks();
        else if (_page is PreFightScreen && (!IsReady() || TakesHelp()))
            return;
        else if (!Road.TryGetValue(_page.GetType(), out string[]? ways))
            Type(Key.Escape);
        else
            _ = Array.Exists(ways, way => Press(string.Format(way, Career.Reached.Works + 1, Career.Reached.Ladder + 1)));
    }

    /// <summary>Answers a pop-up. Only lessons and the team's page get a yes, the left button; any other pop-up is closed.</summary>
    void Answer()
    {
        string[] buttons = ["Close_Btn", "Center_Btn", "Right_Btn", "Left_Btn"];
        if (Course.IsActive || _page is SynergyEditTeam)
            buttons = ["Left_Btn", .. buttons];
        _ = Array.Exists(buttons, Press);
    }

    void CollectTasks()
    {
        play.Wait(Look);                        // a task unfolds before it can be collected
        if (Press("ClaimButton"))
            return;

        int due = QuestMenuController.Instance!.Tasks.FindIndex(quest => quest.State == Quest.QuestState.QuestWaitingForClaim);
        if (due >= 0)
            Press($"{due}/quest_item/quest_bg");
        else
            Type(Key.Escape);
    }

    /// <summary>Goes shopping and charges the team before a fight; false if something else comes first.</summary>
    bool IsReady()
    {
        if (_preparedFor != Diary.Fights.Count)
        {
            _preparedFor = Diary.Fights.Count;
            if (Clock.Real.Now > Evening)
            {
                ComeBackTomorrow();
                return false;
            }
            if (QuestSystem.OnGoingSet is { NoOfQuestsWaitingForClaim: > 0 } && Press("QuestButtonImage"))
                return false;
            Errands.Run(Career.Playing.Works, hasLost: _lostInRow > 0);
        }
        int cost = Career.Playing.LadderInfo.m_iEnergyCost;
        foreach (PlayerRobotCardInfo robot in Saved.Game.Team.Where(robot => robot.Energy.Level < cost))
            Charge(robot.Energy, cost);
        return true;
    }

    /// <summary>After several defeats, pays once per fight for a rival of equal strength.</summary>
    bool TakesHelp()
    {
        if (_lostInRow < TriesAlone || _helpedFor == Diary.Fights.Count || !Press("EqualizeButton"))
            return false;

        _helpedFor = Diary.Fights.Count;
        play.Wait(Look);
        return Press("Right_Btn");
    }

    /// <summary>Charges a battery with a unit of energy, which is bought if need be. Without money, waits.</summary>
    void Charge(RobotBattery battery, int cost)
    {
        if (Saved.Wallet.EnergyUnits > 0 || Errands.BuyEnergy())
        {
            battery.Recharge();
            return;
        }
        int seconds = battery.BatteryLevelFillingTime * (cost - battery.Level) + 1;
        play.Ahead += TimeSpan.FromSeconds(seconds);
        Diary.Waited += seconds;
        battery.UpdateBatteryLevel();
    }

    void ComeBackTomorrow()
    {
        _earlier = Played;
        play.Ahead += TimeSpan.FromSeconds(Night);
        play.Restart();
    }

    bool Press(string path)
    {
        if (Questions.Node(path)?.All<HitBox>().FirstOrDefault(box => HitTest.IsFree(play.App.Top, box)) is not { } box)
            return false;

        play.Tap(box.Middle);
        return true;
    }

    void Type(Key key)
    {
        play.Step(new(Keys: [key]));
        play.Step();
    }
}
