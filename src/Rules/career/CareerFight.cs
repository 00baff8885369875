namespace Clankdown.Rules;

/// <summary>A fight of the career. <see cref="Career.FightAt"/> makes it as the player can enter it now.</summary>
public class CareerFight : ChosenFight
{
    /// <summary>A works pays more for each newer one that the player has reached.</summary>
    readonly float _worksFactor;

    /// <summary>What its ladder still pays once.</summary>
    readonly int _ladderBonus;

    /// <param name="team">The player's robots.</param>
    /// <param name="reached">The newest fight that the player can enter. Older works pay more.</param>
    /// <param name="handicap">How much stronger than in fights.csv the rivals of the newest fight are, in per cent.</param>
    /// <param name="isBonusPaid">Whether the player has got the bonus of the fight's ladder.</param>
    public CareerFight(CareerPlace place, IEnumerable<RobotCardInfo> team, CareerPlace reached, int handicap = 0, bool isBonusPaid = false)
    {
        StructLadderInfo ladder = place.LadderInfo;
        _worksFactor = 1 + Balance.OldWorksCoins * Math.Max(0, reached.Works - place.Works);
        _ladderBonus = isBonusPaid ? 0 : ladder.m_iBonousCoins;
        Place = place;
        Players = [.. team];
        IsNewest = place >= reached;
        Handicap = IsNewest ? handicap : 0;
        Arena = ladder.m_eArena;
        Rules = new(ladder.Rules);
        Mind = $"{ladder.Mind ?? (eTiers)place.Works}";
        Rivals = [.. place.FightInfo.Rivals];
        LaterRivals = [.. ladder.m_ListFightInfo.Skip(place.Fight + 1).Select(next => next.Rivals)];
    }

    public CareerPlace Place { get; }

    /// <summary>Whether it is the first fight of the career that the player had not won.</summary>
    public bool IsNewest { get; }

    public override int Batteries => Place.LadderInfo.m_iEnergyCost;

    public override bool IsForBeginners => Place.Works == 0;

    public override int Coins(bool isWon)
    {
        float share = isWon ? 1 : Balance.LostFightCoins;
        return (int)(share * _worksFactor * Place.FightInfo.m_iCoinsGain);
    }

    /// <summary>The ladder's bonus: its last fight pays it, once.</summary>
    public override int Bonus => Place.EndsLadder ? _ladderBonus : 0;

    public override float Experience(int level, bool isWon) => Experience(Place.FightInfo, Place.WorksInfo.m_ListLevelBasedXpInfo, level, isWon);

    /// <summary>The sum that all fights of its ladder pay, with the bonus unless that was paid.</summary>
    public int CoinsOfLadder => (int)(_worksFactor * Place.LadderInfo.CoinsOfFights) + _ladderBonus;

    internal override void Enter()
    {
        if (IsNewest)
            Career.Tries++;
        if (!Saved.Wallet.TryPay(ePurchaseType.GOLD_POINTS, EqualChances?.Cost ?? 0))
            EqualChances = null;         // the player has bought a buff since
    }

    internal override void Settle(FightAnalysisData report)
    {
        if (IsNewest && (report.IsWon || report.HasTried))        // giving up does not make the next fight easier
            Career.ChangeHandicap(report.IsWon);
        if (report.IsWon)
            Career.MoveOn(this);
    }
}
