namespace Clankdown.Rules;

/// <summary>One of the first two fights of the career while the player is in the tutorial. The player cannot lose them.</summary>
public sealed class LessonFight : CareerFight
{
    /// <summary>The row of the first rival in minds.csv.</summary>
    public const string PracticeMind = "Practice";

    public LessonFight(CareerPlace place, IEnumerable<RobotCardInfo> team, CareerPlace reached, int handicap = 0, bool isBonusPaid = false)
        : base(place, team, reached, handicap, isBonusPaid)
    {
        Rules[SpecialRule.PlayerIsSpared] = 1;
        Rules[SpecialRule.ThirdSpecialKnocksOut] = 1;
        Rules[SpecialRule.PlayerMeterSpeed] = 7;
        Rules[SpecialRule.RivalMeterSpeed] = 0.03f;
        if (!IsFirstLesson)
            return;

        // the rival has to last until the player has learned all specials
        Mind = PracticeMind;
        Rules[SpecialRule.MostDamage] = 5;
        Rules[SpecialRule.SpecialDamage] = 0.65f;
        Rules[SpecialRule.RivalLeastHealth] = 0.4f;
        Rules[SpecialRule.BenchMeterSpeed] = 0;
        Rules[SpecialRule.AllSpecials] = 1;
        Rules[SpecialRule.NoSkills] = 1;
        Rules[SpecialRule.EasyArrows] = 1;
    }

    public override bool IsFirstLesson => Place == default;

    /// <summary>It pays only once, even if the tutorial repeats it.</summary>
    public bool HasPaid { get => Prefs.GetBool(PaidKey); set => Prefs.Set(PaidKey, value); }

    string PaidKey => IsFirstLesson ? "FTUEFirstFightOver" : "FTUESecondFightOver";

    public override int Batteries => 0;

    public override int Coins(bool isWon) => HasPaid ? 0 : base.Coins(isWon);

    public override float Experience(int level, bool isWon) => IsFirstLesson ? 0 : base.Experience(level, isWon);

    internal override void Settle(FightAnalysisData report)
    {
        HasPaid = true;
        base.Settle(report);
    }
}
