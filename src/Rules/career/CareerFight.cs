namespace Clankdown.Rules;

/// <summary>A fight of the career, as the player can enter it now: its rivals are as strong as in fights.csv, changed by the player's last results (<see cref="Handicap"/>).</summary>
public sealed class CareerFight : ChosenFight
{
    public CareerFight(CareerPlace place)
    {
        StructLadderInfo ladder = place.LadderInfo;
        Place = place;
        IsNewest = place >= Career.Reached;
        ExtraHealth = IsNewest ? Handicap.Percent / 100f : 0;
        Arena = ladder.m_eArena;
        Rules = new(ladder.Rules);
        Mind = ladder.Mind != "" ? ladder.Mind : $"{(eTiers)place.Works}";
        Rivals = [.. place.FightInfo.Rivals];
        LaterRivals = [.. ladder.m_ListFightInfo.Skip(place.Fight + 1).Select(next => next.Rivals)];
        IsLesson = Course.IsActive;
        IsFirst = IsLesson && place == default;
    }

    public CareerPlace Place { get; }

    /// <summary>Whether it is the first fight of the career that the player had not won.</summary>
    public bool IsNewest { get; }

    /// <summary>Lessons cost nothing.</summary>
    public override int Batteries => IsLesson ? 0 : Place.LadderInfo.m_iEnergyCost;

    public override bool IsForBeginners => Place.Works == 0;

    public override int Coins(bool isWon)
    {
        float share = isWon ? 1 : Balance.LostFightCoins;
        float factor = IsNewest ? 1 : OldWorksFactor(Place.Works);
        return (int)(share * factor * Place.FightInfo.m_iCoinsGain);
    }

    /// <summary>The ladder's bonus: its last fight pays it, once.</summary>
    public override int Bonus => Place.EndsLadder ? BonusOf(Place) : 0;

    public override float Experience(int level, bool isWon) => Experience(Place.FightInfo, Place.WorksInfo.m_ListLevelBasedXpInfo, level, isWon);

    /// <summary>The sum that all fights of a ladder pay, with its bonus unless that was paid.</summary>
    public static int CoinsOfLadder(CareerPlace ladder) => (int)(OldWorksFactor(ladder.Works) * ladder.LadderInfo.CoinsOfFights) + BonusOf(ladder);

    internal override void Enter()
    {
        if (IsNewest)
            Handicap.Tries++;
        EqualChances.Pay(this);
    }

    internal override void Settle(FightAnalysisData report)
    {
        if (report.IsWon || report.HasTried)        // giving up does not make the next fight easier
            Handicap.Remember(this, report.IsWon);
        if (!report.IsWon)
            return;

        if (Bonus > 0)
            Prefs.Set(BonusKey(Place), 1);
        CareerAdvance.AfterWin(this);
    }

    static int BonusOf(CareerPlace ladder) => Prefs.Has(BonusKey(ladder)) ? 0 : ladder.LadderInfo.m_iBonousCoins;

    /// <summary>Where it is saved that the bonus was paid.</summary>
    public static string BonusKey(CareerPlace ladder) => $"completedTier{ladder.Works}_Ladder_{ladder.Ladder}";

    /// <summary>A works pays more for each newer one that the player has reached.</summary>
    static float OldWorksFactor(int works) => 1 + Balance.OldWorksCoins * Math.Max(0, Career.Reached.Works - works);
}
