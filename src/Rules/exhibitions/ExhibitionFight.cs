namespace Clankdown.Rules;

/// <summary>The fight of an exhibition. The menu pays for it, whoever wins.</summary>
public sealed class ExhibitionFight : ChosenFight
{
    /// <summary>The works whose rivals think like the one here.</summary>
    const string MindOf = nameof(eTiers.Tier4);

    readonly Exhibition _exhibition;

    /// <summary>Both robots are as strong as the player's would be. The borrowed one also has the help of the player's overclocked support cards.</summary>
    public ExhibitionFight(Exhibition exhibition, bool isFromCareer)
    {
        APS strength = GameCalculation.Instance.GetAPS(exhibition.player, LevelOf(exhibition.player), eRobotRanks.Normal);
        _exhibition = exhibition;
        IsFromCareer = isFromCareer;
        Arena = exhibition.arena;
        Players = [Prepare(new RobotCardInfo(exhibition.player) { BaseAPS = SupportCardInfo.Overclocked(exhibition.player, strength) })];
        Rivals = [Prepare(new RivalRobotCardInfo(exhibition.opponent) { BaseAPS = strength })];
        Mind = MindOf;

        T Prepare<T>(T card) where T : RobotCardInfo
        {
            card.CurrentLevel = LevelOf(card.m_eRobotName);
            card.m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_3;       // all are open, but none is trained
            return card;
        }

        int LevelOf(eRobotCardName robot) => (int)(Balance.ExhibitionLevel * robot.Info.MaxLevel);
    }

    /// <summary>Whether the player has chosen it before a fight of the career, and goes back there.</summary>
    public bool IsFromCareer { get; }

    public override bool Counts => false;

    internal override void Enter() => _exhibition.SetExhibitionInTransist();        // before the ring is loaded, because the day may end meanwhile

    internal override void Leave() => _exhibition.SetExhibitionCancel();

    internal override void Settle(FightAnalysisData report) => _exhibition.SetExhibitionUnderClaim();
}
