namespace Clankdown.Rules;

/// <summary>One of the first two fights of the career while the player is in the tutorial. How it differs in the ring: <see cref="LessonTerms"/>.</summary>
public sealed class LessonFight(CareerPlace place, IEnumerable<RobotCardInfo> team, CareerPlace reached, int handicap = 0, bool isBonusPaid = false)
    : CareerFight(place, team, reached, handicap, isBonusPaid)
{
    public override bool IsFirstLesson => Place == default;

    /// <summary>It pays only once, even if the tutorial repeats it.</summary>
    public bool HasPaid { get => Prefs.GetInt(PaidKey) == 1; set => Prefs.Set(PaidKey, value ? 1 : 0); }

    string PaidKey => IsFirstLesson ? "FTUEFirstFightOver" : "FTUESecondFightOver";

    public override LessonTerms Terms => IsFirstLesson ? LessonTerms.FirstFight : LessonTerms.SecondFight;

    public override int Batteries => 0;

    public override int Coins(bool isWon) => HasPaid ? 0 : base.Coins(isWon);

    public override float Experience(int level, bool isWon) => IsFirstLesson ? 0 : base.Experience(level, isWon);

    internal override void Settle(FightAnalysisData report)
    {
        HasPaid = true;
        base.Settle(report);
    }
}
