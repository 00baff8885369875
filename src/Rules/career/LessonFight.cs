namespace Clankdown.Rules;

/// <summary>One of the first two fights of the career while the player is in the tutorial. How it differs in the ring: <see cref="LessonTerms"/>.</summary>
public sealed class LessonFight(CareerPlace place, CareerProgress progress) : CareerFight(place, progress)
{
    /// <summary>Whether it is the very first fight, which explains everything.</summary>
    public bool IsFirst => Place == default;

    /// <summary>It pays only once, even if the tutorial repeats it.</summary>
    public bool HasPaid { get => Prefs.GetInt(PaidKey) == 1; set => Prefs.Set(PaidKey, value ? 1 : 0); }

    string PaidKey => IsFirst ? "FTUEFirstFightOver" : "FTUESecondFightOver";

    public override FightTerms Terms => field ??= IsFirst ? new FirstFightTerms(this) : new LessonTerms(this);

    public override int Batteries => 0;

    public override int Coins(bool isWon) => HasPaid ? 0 : base.Coins(isWon);

    public override float Experience(int level, bool isWon) => IsFirst ? 0 : base.Experience(level, isWon);

    internal override void Settle(FightAnalysisData report)
    {
        HasPaid = true;
        base.Settle(report);
    }
}
