namespace Clankdown.Rules;

/// <summary>
/// The objective of an open task: it hears what the player does, and counts what the task asks for. Once that is enough, the reward can be collected.
/// There is one for fights, <see cref="FightObjective"/>, and one for the menu, <see cref="MenuObjective"/>.
/// </summary>
public abstract class QuestTarget(Quest quest)
{
    private protected readonly Hearing _hearing = new();

    // what objectives hear, besides the events of the wallet, the workbench and the shop's till
    public static readonly Signal<FightAnalysisData, RingEvent> HappenedInRing = new();
    public static readonly Signal<eRobotCardName, int> RobotLevelUp = new();
    public static readonly Signal<eRobotCardName, eRobotCardName, eRobotCardName> RobotsEquipped = new();

    public Quest Quest => quest;
    private protected QuestTerms Terms => quest.Terms;

    /// <summary>How often it has to be done.</summary>
    public int ActionCountLimit { get; private protected set; } = quest.Terms.Times;
    public int ActionCount { get; private protected set; } = quest.Counts.ElementAtOrDefault(0);

    /// <summary>In how many won fights; 0: in any fights together.</summary>
    public int FightCountLimit => Terms.Fights;
    public int FightCount { get; private protected set; } = quest.Counts.ElementAtOrDefault(1);

    /// <summary>0 to 1.</summary>
    public float Progress => Steps.Needed > 0 ? Math.Clamp((float)Steps.Done / Steps.Needed, 0, 1) : 0;

    /// <summary>Done and needed: "4/10"; null if that would say nothing.</summary>
    public string? ProgressFormat => !IsCountShown ? null
        : $"{Texts.Number(quest.IsWaitingForClaim ? Steps.Needed : Math.Min(Steps.Done, Steps.Needed))}/{Texts.Number(Steps.Needed)}";

    /// <summary>Whether the count says anything to the player.</summary>
    private protected abstract bool IsCountShown { get; }

    /// <summary>What the player sees, such as 4 of 10 blows.</summary>
    private protected virtual (int Done, int Needed) Steps => (ActionCount, ActionCountLimit);

    /// <summary>Whether enough was done for the reward.</summary>
    private protected virtual bool IsMet => ActionCount >= ActionCountLimit;

    /// <summary>What the task saves.</summary>
    private protected virtual int[] Counts => [ActionCount, FightCount];

    /// <summary>Begins to count. The saved counts may be enough already.</summary>
    internal void Begin()
    {
        Save();
        if (!quest.IsWaitingForClaim)
            Watch();
    }

    /// <summary>Stops to count.</summary>
    internal void RemoveCallBacks() => _hearing.End();

    /// <summary>Whether it is done in the menu, not in fights: these words come last.</summary>
    public static bool IsOfMenu(ToDo deed) => deed >= ToDo.Equip;

    private protected abstract void Watch();

    /// <summary>Called after each change: saves the counts in the task. If they are enough, nothing more counts.</summary>
    private protected void Save()
    {
        if (IsMet)
            RemoveCallBacks();
        quest.SaveProgress(Counts, IsMet);
    }


    // the words that quests.csv may use

    /// <summary>The deed that an objective asks for.</summary>
    public enum ToDo
    {
        None,

        // in fights
        Hit,
        Get_Hit,
        Block,
        Knock_Down,
        Get_Knock_Down,
        Knock_Down_All,
        Tag,
        QTE_SP_Defence,
        QTE_SP_Damage,
        Win_Boss_Fight,

        // in the menu
        Equip,
        Levelup,
        Rankup,
        Buy,
        Upgrade_SP,
        Earn,
        Spend,
    }

    /// <summary>Which attacks count.</summary>
    public enum Actions
    {
        Any,
        LP,
        HP,
        LP_Combo,
        HP_Combo,
        LP_HP_Combo,
        SP,
        SP_1,
        SP_2,
        SP_3,

        /// <summary>Each of the three specials, so often.</summary>
        SP_All,
    }

    /// <summary>Conditions for the robots of a fight.</summary>
    [Flags]
    public enum Properties
    {
        None = 0,
        rank_up = 1,
        synergy = 2,
        support_card = 4,
        boost = 8,
        first = 16,
        second = 32,
        third = 64,

        /// <summary>All robots of the team have to meet the other conditions.</summary>
        all = 128,
    }
}
