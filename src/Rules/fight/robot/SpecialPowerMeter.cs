using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>A robot's special meter (super meter): blows given and taken fill it, specials empty it when they land.</summary>
public sealed class SpecialPowerMeter(AnimationController robot, OrderedDictionary<SpecialRule, float> rules)
{
    /// <summary>The points of a section. The first special costs one section, the third one three.</summary>
    public const int Section = (int)SP_LEVEL.LEVEL_1;

    const int PouringSteps = 50;
    const float LeastStolen = 10;       // points per step

    /// <summary>The points of the full meter.</summary>
    public float max_spp = Section;

    /// <summary>The points that it gains in each second on the bench.</summary>
    public float unit_spp;

    /// <summary>Points that a buff still has to add, and how many in each step.</summary>
    float _toPour, _perStep;

    /// <summary>The player's robot in the ring has filled a section, or has none left.</summary>
    public static readonly Signal<SP_LEVEL> LevelChanged = new();

    /// <summary>One for each special that the robot can use.</summary>
    public int Sections => (int)max_spp / Section;

    public int FullSections => (int)SpecialPowerPoints / Section;

    /// <summary>Whether there are points enough for a special.</summary>
    public bool IsInSpecial => FullSections > 0;

    /// <summary>The points of its full sections.</summary>
    public SP_LEVEL sp_level => (SP_LEVEL)(FullSections * Section);

    public float SpecialPowerPoints
    {
        get;
        set
        {
            int before = FullSections;
            field = Math.Clamp(value, 0, max_spp);
            if (IsPlayers && Robot.IsInRing && (FullSections > before || FullSections == 0))
                LevelChanged.Send(sp_level);
        }
    }

    /// <summary>A buff is filling it.</summary>
    public bool IsFilling => _toPour > 0;

    public AnimationController Robot { get; } = robot;

    bool IsPlayers => Robot.IsPlayers;

    /// <summary>What it gains in each second on the bench, unless rules or skills change it.</summary>
    internal static float UsualCharge => (int)SP_LEVEL.LEVEL_3 / Balance.MeterBench;

    public void ResetSPPRegenUnit() => unit_spp = UsualCharge * rules.GetValueOrDefault(SpecialRule.BenchMeterSpeed, 1);

    /// <summary>The robot can use its specials up to this one.</summary>
    public void SetMaxSpp(eSpecialPowerType special) => max_spp = Section * Math.Max(1, (int)special + 1);

    public void FillToMax() => SpecialPowerPoints = max_spp;

    /// <summary>Fills the meter to its top over the next steps.</summary>
    public void IncrementSPPToMax()
    {
        float perStep = (max_spp - SpecialPowerPoints) / PouringSteps;
        Pour((PouringSteps + 1) * perStep, perStep);        // one step more than needed, because of rounding
    }

    /// <summary>Adds points that were the rival's over the next steps.</summary>
    public void TakeStolen(float points) => Pour(points, points > PouringSteps ? points / PouringSteps : LeastStolen);

    /// <summary>A blow or a special has landed: giving and taking both bring points. The own special costs them.</summary>
    public void Hear(RingEvent news)
    {
        if (news.At == RingMoment.Landed)
            SpecialPowerPoints += news.By == Robot.Record ? PointsOfGiving(news) : PointsOfTaking(news);
    }

    float PointsOfGiving(RingEvent hit) =>
        hit.Move.IsSpecial() ? -Section * (hit.Move.SpecialIndex() + 1)
        : hit.Reaction.IsHitReaction() || hit.Reaction.IsGuardedHit() ? Balance.MeterHitGiven * Speed(isHit: false)
        : 0;

    float PointsOfTaking(RingEvent hit)
    {
        float points = hit.Move == SP3 ? 2 * Balance.MeterSpecialTaken : hit.Move.IsSpecial() ? Balance.MeterSpecialTaken : hit.Reaction.IsHitReaction() ? Balance.MeterHitTaken : 0;
        return points * Speed(isHit: true);
    }

    /// <summary>How fast blows and specials fill it; 1: as usual.</summary>
    float Speed(bool isHit)
    {
        float ofSide = rules.GetValueOrDefault(IsPlayers ? SpecialRule.PlayerMeterSpeed : SpecialRule.RivalMeterSpeed, 1);
        float ofHits = isHit ? rules.GetValueOrDefault(IsPlayers ? SpecialRule.PlayerMeterWhenHit : SpecialRule.RivalMeterWhenHit, 1) : 1;
        return rules.GetValueOrDefault(SpecialRule.MeterSpeed, 1) * ofSide * ofHits;
    }

    internal void Step()
    {
        if (!IsFilling || Clock.Game.Step == 0)         // a pause
            return;

        SpecialPowerPoints += Math.Min(_toPour, _perStep);
        _toPour -= _perStep;
    }

    void Pour(float points, float perStep) => (_toPour, _perStep) = (points, perStep);

    /// <summary>Points at which a section of the special meter is full.</summary>
    public enum SP_LEVEL
    {
        NONE,
        LEVEL_1 = 100,
        LEVEL_2 = 200,
        LEVEL_3 = 300,
    }
}
