using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>A robot's special meter (super meter): blows given and taken fill it, specials empty it when they land.</summary>
public sealed partial class SpecialPowerMeter : Component
{
    /// <summary>Points from one section of the meter to the next.</summary>
    public static readonly int[] levelPoints = [0, 100, 100, 100];

    public SP_LEVEL sp_level;
    public float specialPowerPoints;
    public float max_spp = (int)SP_LEVEL.LEVEL_1;

    /// <summary>The robot's place in its team.</summary>
    public int robotIndex = -1;

    /// <summary>The player's robot in the ring has filled a section, or has none left.</summary>
    public static ref Action<SP_LEVEL>? OnLevelChanged => ref App.State<Events>().LevelChanged;

    public static ref Action<eQTEType>? OnSpecialQTEStarted => ref App.State<Events>().EventStarted;
    public static ref Action<string>? OnSpecialQTEStopped => ref App.State<Events>().EventStopped;

    public bool IsInSpecial => sp_level > SP_LEVEL.NONE;
    public int MaxLevel => (int)max_spp;
    public int FullSections => (int)sp_level / (int)SP_LEVEL.LEVEL_1;

    public float SpecialPowerPoints
    {
        get => specialPowerPoints;
        set
        {
            SP_LEVEL before = sp_level;
            specialPowerPoints = Math.Clamp(value, 0, Math.Min(MaxLevel, (int)SP_LEVEL.LEVEL_3));
            sp_level = LevelOf(specialPowerPoints);
            if (IsInRing && (sp_level > before || sp_level == SP_LEVEL.NONE))
                OnLevelChanged?.Invoke(sp_level);
        }
    }

    internal AnimationController Robot => field ??= Node.Own<AnimationController>();

    bool IsPlayers => Robot.IsPlayers;

    /// <summary>The player's robot in the ring is this one.</summary>
    bool IsInRing => IsPlayers && robotIndex == Robot.Fight.Players.Current;

    public void InitParam(RobotData robot)
    {
        robotIndex = robot.robotIndex;
        SetMaxSpp(ThisFight.OpensAllSpecials ? eSpecialPowerType.SP_3 : robot.m_objRobotInfo.m_objSpecialPower.MaxSPUnlockLevel);
    }

    public void SetMaxSpp(eSpecialPowerType special) => max_spp = (int)(special switch
    {
        eSpecialPowerType.SP_3 => SP_LEVEL.LEVEL_3,
        eSpecialPowerType.SP_2 => SP_LEVEL.LEVEL_2,
        _ => SP_LEVEL.LEVEL_1,
    });

    public void FillToMax() => SpecialPowerPoints = max_spp;
    public void DecreamentSPP(float points) => SpecialPowerPoints -= points;

    /// <summary>Adds the points for the robot's new state, to it and to its rival.</summary>
    public void UpdateSPP()
    {
        GameCalculation worth = GameCalculation.Instance;
        SpecialPowerMeter attacker = Robot.Rival.specialMeter;
        eCharacterState state = Robot.state;
        if (state.IsHitReaction() || Robot.BlowTaken.IsGuarded)
        {
            if (state.IsHitReaction())
                Gain(worth.SPP_ReactionIncrValue);
            attacker.SpecialPowerPoints += worth.SPP_ActionIncrValue * attacker.Factor(isHit: false);
        }
        else if (state.IsSpecialReaction())
        {
            int sections = state - SP1Reaction + 1;
            Gain(worth.SPP_SpecialReactionIncrValue);
            if (state == SP3Reaction)
                Gain(worth.SPP_SpecialReactionIncrValue);
            attacker.SpecialPowerPoints -= sections * (int)SP_LEVEL.LEVEL_1;
        }
        else if (state.IsFailedSpecial())
        {
            SpecialPowerPoints -= (int)(state == SP1Fail ? SP_LEVEL.LEVEL_1 : SP_LEVEL.LEVEL_2);
        }

        void Gain(float points) => SpecialPowerPoints += points * Factor(isHit: true);
    }

    /// <summary>Begins one of the player's specials, 0 to 2, if the robot can.</summary>
    public void PerformSpecialMove(int special)
    {
        if (GameStateMachine.IsRunning && !Robot.Fight.QuickTime.IsActive
            && IsPlayers && special is >= 0 and <= 2 && Robot.bIsReadyToAct)
            Robot.PerformSpecialMove(SP1 + 2 * special);
    }

    protected override void OnStep()
    {
        if (Clock.Game.Step == 0)
            return;         // a pause

        BeginAsked();
        StepFilling();
        StepStealing();
    }

    /// <summary>How much faster or slower this robot gains points. Each side has a special rule of its own, for the points of a robot that is hit.</summary>
    float Factor(bool isHit)
    {
        eGameModifiers ruleOfSide = IsPlayers ? eGameModifiers.PLAYER_TEAM_DECREASE_SPP : eGameModifiers.OPPONENT_SPP_INCREASES;
        GameModifier? rule = GameModifier.InForce(eGameModifiers.TEAM_INCREASE_SPP) ?? (isHit ? GameModifier.InForce(ruleOfSide) : null);
        return rule?.param ?? ThisFight.MeterSpeed(IsPlayers);
    }

    static SP_LEVEL LevelOf(float points)
    {
        int level = (int)SP_LEVEL.LEVEL_3;
        for (int i = levelPoints.Length - 1; i > 0 && points < level; i--)
            level -= levelPoints[i];
        return (SP_LEVEL)level;
    }

    sealed class Events
    {
        public Action<SP_LEVEL>? LevelChanged;
        public Action<eQTEType>? EventStarted;
        public Action<string>? EventStopped;
    }
}
