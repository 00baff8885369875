namespace Clankdown.Rules;

/// <summary>
/// The objective of an open task (<see cref="Quest"/>): it hears what the player does, counts it, and saves the counts in the task.
/// There is one for fights, <see cref="FightObjective"/>, and one for the menu, <see cref="MenuObjective"/>.
/// </summary>
public abstract class QuestTarget
{
    private protected readonly Quest _quest;
    private protected readonly Hearing _hearing = new();

    /// <summary>Continues with the player's saved counts.</summary>
    private protected QuestTarget(Quest quest)
    {
        _quest = quest;
        (ActionCountLimit, FightCountLimit) = (Terms.Times, Terms.Fights);
        IsCompleted = quest.IsWaitingForClaim;
        (ActionCount, FightCount) = (quest.Counts.ElementAtOrDefault(0), quest.Counts.ElementAtOrDefault(1));
    }

    // what objectives hear, besides the events of the wallet, the workbench and the shop's till
    public static readonly Signal<FightAnalysisData, RingEvent> HappenedInRing = new();
    public static readonly Signal<eRobotCardName, int> RobotLevelUp = new();
    public static readonly Signal<eRobotCardName, eRobotCardName, eRobotCardName> RobotsEquipped = new();

    public int ActionCountLimit { get; private protected set; }
    public int FightCountLimit { get; }
    public int ActionCount { get; private protected set; }
    public int FightCount { get; private protected set; }
    public bool IsCompleted { get; private set; }

    public float Progress => IsCompleted ? 1 : Steps.Needed > 0 ? Math.Clamp((float)Steps.Done / Steps.Needed, 0, 1) : 0;

    /// <summary>Done and needed: "4/10"; null if that would say nothing.</summary>
    public string? ProgressFormat => !IsCountShown ? null
        : $"{Texts.Number(IsCompleted ? Steps.Needed : Math.Min(Steps.Done, Steps.Needed))}/{Texts.Number(Steps.Needed)}";

    /// <summary>Whether the count says anything to the player.</summary>
    private protected abstract bool IsCountShown { get; }

    private protected QuestTerms Terms => _quest.Terms;

    /// <summary>What the player sees, such as 4 of 10 blows.</summary>
    private protected virtual (int Done, int Needed) Steps => (ActionCount, ActionCountLimit);

    /// <summary>What the task saves.</summary>
    private protected virtual int[] Counts => [ActionCount, FightCount];

    /// <summary>Begins to count. The saved counts may be enough already.</summary>
    internal void Begin()
    {
        CheckProgress();
        if (!IsCompleted)
            Watch();
    }

    /// <summary>Stops to count.</summary>
    internal void RemoveCallBacks() => _hearing.End();

    /// <summary>Whether it is done in the menu, not in fights: these words come last.</summary>
    public static bool IsOfMenu(ToDo deed) => deed >= ToDo.Equip;

    private protected abstract void Watch();

    /// <summary>Saves the counts, and completes the objective if they are enough.</summary>
    private protected void CheckProgress()
    {
        if (Progress >= 1)
            SetCompleted();
        else
            Save();
    }

    /// <summary>The objective is met: the reward can be collected.</summary>
    private protected void SetCompleted()
    {
        IsCompleted = true;
        RemoveCallBacks();
        Save();
    }

    private protected void Save() => _quest.SaveProgress(Counts, IsCompleted);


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
