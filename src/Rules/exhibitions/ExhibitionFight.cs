namespace Clankdown.Rules;

/// <summary>The fight of an exhibition. The menu pays for it, whoever wins.</summary>
public sealed class ExhibitionFight : ChosenFight
{
    readonly Exhibition _exhibition;

    public ExhibitionFight(Exhibition exhibition, bool isFromCareer) : base([exhibition.playerCardInfo])
    {
        _exhibition = exhibition;
        IsFromCareer = isFromCareer;
        Arena = exhibition.arena;
        Rivals = [exhibition.opponentCardInfo];
        Mind = $"{exhibition.difficulty}";
    }

    /// <summary>Whether the player has chosen it before a fight of the career, and goes back there.</summary>
    public bool IsFromCareer { get; }

    public override bool Counts => false;

    internal override void Enter() => _exhibition.SetExhibitionInTransist();        // before the ring is loaded, because the day may end meanwhile

    internal override void Leave() => _exhibition.SetExhibitionCancel();

    internal override void Settle(FightAnalysisData report) => _exhibition.SetExhibitionUnderClaim();
}
