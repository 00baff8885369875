namespace Clankdown.Rules;

/// <summary>The fight of an exhibition. The menu pays for it, whoever wins.</summary>
public sealed class ExhibitionFight : ChosenFight
{
    readonly Exhibition _exhibition;

    /// <param name="wayBack">The page that it leads back to.</param>
    public ExhibitionFight(Exhibition exhibition, string wayBack)
    {
        _exhibition = exhibition;
        WayBack = wayBack;
        Arena = exhibition.arena;
        Borrowed = [exhibition.playerCardInfo];
        Rivals = [exhibition.opponentCardInfo];
        Mind = $"{exhibition.difficulty}";
    }

    public string WayBack { get; }

    public override bool Counts => false;

    internal override void Leave() => _exhibition.SetExhibitionCancel();

    internal override void Settle(FightAnalysisData report) => _exhibition.SetExhibitionUnderClaim();
}
