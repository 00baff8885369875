/*
 * Keeps older property and method names working on present objects. Some members compute their
 * value from the running fight, the current record or the object itself; others return a constant,
 * do nothing, or pass a call on. The rest store what older code writes: Attached keeps the value
 * for the object, and the second argument of Attached.Get is what is read until one has been set.
 * Setting such a value has no effect on the computed members here.
 */
namespace Clankdown.Compatibility;

/// <summary>Values that the game itself never asked for: computed, or kept as older code has written them.</summary>
public static class Unread
{
    extension(RobotCardHandler it) { public string m_RobotDisplayName => Texts.Of($"{it.RobotName}_name"); }
    extension(StructRobotBasicInfo it)
    {
        public string displayName => Texts.Of($"{it.robotName}_name");
        public int level => 1;
    }

    extension(AnimateCards_1 it) { public bool bShowingSentients => it.TurnBack != null; }
    extension(SceneColorController it) { public bool m_bIsSet => true; }
    extension(AchievementsController) { public static void ClaimReward(ACHIEVEMENTS achievement) => Presents.ClaimAchievement(achievement); }

    extension(InitGame it) { public InGameController? m_objIGMenu => InGameController.InScene; }
    extension(UserDataScreen) { public static bool m_inboxSystemInitialized => true; }
    /// <summary>
    /// The answer depends on the mode that CurrentFight holds at the time of the call, so that has
    /// to be chosen first. PreFightScreen asks in the same way.
    /// </summary>
    extension(FtueMenu it) { public bool IsEnergySufficientForFight() => Fights.CanEnter(CurrentFight.InCareer); }
    extension(PreFightScreen) { public static bool IsEnergySufficientForFight() => Fights.CanEnter(CurrentFight.InCareer); }

    extension(GameInitializer it)
    {
        // Judged by shape alone: a screen must be more than twice as wide as it is high. 2400 by
        // 1080 counts, as 2400 is above 2160; 1920 by 1080 does not, and neither does exactly 2 to
        // 1.
        public static bool HasNotch => Screen.Size is var size && size.X > 2 * size.Y;
    }

    extension(AnimateCards_1 it) { public float m_animSpeed { get => Attached.Get(it, 16f); set => Attached.Set(it, value); } }
    extension(TweenCounter it) { public bool updateTable { get => Attached.Get(it, false); set => Attached.Set(it, value); } }
    extension(SHBasis it) { public float s_fSqrtPI => 1.7724539f; }
    extension(PopUpController it) { public int m_eButtonPressed { get => Attached.Get(it, (int)PopUpController.ButtonType.NONE); set => Attached.Set(it, value); } }
    extension(InboxRewardScreen) { public static int inboxCount => Inbox.Parcels.Count; }

    extension(QuestMenuController it)
    {
        /// <summary>The first row that is not done; -1: all are.</summary>
        public int IsThereAnyQuestRemaining() => it.Tasks.FindIndex(quest => !quest.IsCompleted);
        // Opens the first unfinished row. When all are done the search gives -1 and the menu stays
        // as it is, since -1 is no row to open.
        public void ResetOpenQuestItem()
        {
            if (it.IsThereAnyQuestRemaining() is >= 0 and var next)
                it.OpenQuestItem(next);
        }
    }

    extension(SpriteAnimationController it)
    {
        public int counter => it.frameCounter;
        public float m_fTimePerFrame => 0.1f;
    }

    extension(WarmUp it) { public bool bForceRecompile => false; }

    extension(uvScroll it)
    {
        public int m_nTattosX => 2;
        public int m_nTattosY => 2;
    }

    extension(floatingText it)
    {
        // A new list on each read, so adding or removing entries does not affect the texts on
        // screen. It holds the parents of the text nodes, and an entry is null where a text has
        // none.
        public static List<Node?> floatingElements => [.. floatingText.All.Select(text => text.Node.Parent)];
        public float animOffset { get => Attached.Get(it, 0.5f); set => Attached.Set(it, value); }
        public void Animate() { }       // it moves as soon as it has a place
    }

    extension(DealerCameraController it) { public float m_fInclinationAngleAtStart { get => Attached.Get(it, 0f); set => Attached.Set(it, value); } }

    extension(SwipeController it)
    {
        public float m_fSwipeDeltaTime => Clock.Game.Step;
        // Turns the movement of one step into a speed per second: 12 units in a step of 0.02
        // seconds give 600. It means something only while the step is above 0.
        public Vector2 m_Vect2_SwipeVelocity => it.m_Vect2_SwipePositionDelta / Clock.Game.Step;
        public Vector2 m_Vect2_PinchSeparationCurrent => it.m_Vect2_PinchSeparationStart;
    }

    extension(CChallenge it)
    {
        public string m_sCategoryBelongTo => it.Category.m_sKey;
        public string m_sNewTag { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
    }

    extension(ChallengesQNA) { public static string MODE_SELECTION => "Mode_selection"; }
    extension(Buff it) { public Buff.BuffState previousState { get => Attached.Get(it, Buff.BuffState.None); set => Attached.Set(it, value); } }
    extension(RobotCardInfo it) { public RobotType m_eRobotType { get => Attached.Get(it, RobotType.NONE); set => Attached.Set(it, value); } }
    extension(QTEventManager it) { public int TotalInputCount => 0; }
    extension(FightAnalysisData it) { public bool m_bSpecialUsedFinishOPP { get => Attached.Get(it, false); set => Attached.Set(it, value); } }
    extension(RobotConfig it) { public Node? robotTransform => it.Torso; }
    extension(RobotData it)
    {
        public Node m_transRobot => it.m_goRobot;
        // Health is a share of 1 and is scaled to percent here: 0.25 gives 25.
        public float GetHealthPercentage() => 100 * it.m_acRobot.Health;
    }

    extension(RobotHealthSystem it) { public float m_fStartHealth => it.MaxHealth; }
    extension(SpecialPowerMeter it) { public bool bCallbackAdded { get => Attached.Get(it, false); set => Attached.Set(it, value); } }
    extension(StatsData it) { public float m_TimeLimit { get => Attached.Get(it, 0f); set => Attached.Set(it, value); } }

    extension(InGameController it)
    {
        // Looked up in the running fight on each read and null when there is none. The robot nodes
        // below pass that null on, so callers have to expect it.
        public AnimationController? m_acPlayer => Fights.Running?.Players.Fighter;
        public AnimationController? m_acOpponent => Fights.Running?.Opponents.Fighter;
        public Node? m_goPlayerRobot => it.m_acPlayer?.Node;
        public Node? m_goOpponentRobot => it.m_acOpponent?.Node;
        // In percent, the scale on which GetWinLooseState compares it with
        // Globals.m_fWinLooseThreshold. If that were 50, healths of 40 and 60 would give 3,
        // because the lower one is under the threshold and the player is behind; 60 and 70 would
        // give 1. Without a running fight both healths read 0.
        public float playerHealth => 100 * (Fights.Running?.Players.Fighter.Health ?? 0);
        public float opponethealth => 100 * (Fights.Running?.Opponents.Fighter.Health ?? 0);
        /// <summary>1 even, 2 the player is winning, 3 losing.</summary>
        public int GetWinLooseState() => Math.Min(it.playerHealth, it.opponethealth) >= Globals.m_fWinLooseThreshold ? 1 : it.playerHealth >= it.opponethealth ? 2 : 3;
        public static void PlayArenaThemeMusic() => FightMusic.Begin(CurrentFight.Now);
        public static void PlayIntroSound() => Sounds.Music.Play("INTRO");
        public bool m_bTimeOut => CurrentFight.Record.End == FightEnd.TimeUp;
        public double m_fTimeOutAt { get => Attached.Get(it, 0d); set => Attached.Set(it, value); }
        // Needs both the record ended by TimeUp and the win screen in front; with no current
        // screen it is false.
        public bool m_bTimeOverShown => it.m_bTimeOut && it.m_objCurrentScreen?.Name == InGameScreenNames.WINSCREEN;
        public bool bIscomingFromPauseMenu { get => Attached.Get(it, false); set => Attached.Set(it, value); }
        public void ShowLastPlayerKO() { }
        public void ShowLastOppKO() { }
    }

    extension(Quest it)
    {
        // The fallback is a pair of zeros, so code that reads indexes 0 and 1 works before a range
        // has been set. An array set here replaces the whole pair and should keep that length.
        public int[] min_range { get => Attached.Get<int[]>(it, [0, 0]); set => Attached.Set(it, value); }
        public int[] max_range { get => Attached.Get<int[]>(it, [0, 0]); set => Attached.Set(it, value); }
    }

    extension(RobotBattery it)
    {
        // These four only remember what older code writes: changing an index or a flag does not by
        // itself charge or drain the battery.
        public int m_iStartBatteryIndex { get => Attached.Get(it, 0); set => Attached.Set(it, value); }
        public int m_iEndBatteryIndex { get => Attached.Get(it, 0); set => Attached.Set(it, value); }
        public bool m_bBatteryConsumed { get => Attached.Get(it, false); set => Attached.Set(it, value); }
        public bool m_bBatteryMadeFull { get => Attached.Get(it, false); set => Attached.Set(it, value); }
    }
}

/// <summary>Distinguished a task of the list from the day's exhibition.</summary>
public sealed class QuestType : Component
{
    /// <summary>
    /// Holds the value for both names; m_eQuestType has no field of its own, so the two cannot
    /// drift apart. A new component starts as NORMAL_QUEST, the enum's zero value, so a row for the
    /// daily exhibition has to be marked explicitly.
    /// </summary>
    public eQuestType ItemQuestType { get; set; }
    public eQuestType m_eQuestType { get => ItemQuestType; set => ItemQuestType = value; }

    /// <summary>The kinds of rows in the quest list.</summary>
    public enum eQuestType { NORMAL_QUEST, DAILY_QUEST }
}
