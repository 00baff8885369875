namespace Clankdown.Game;

/// <summary>The day's exhibition: one robot against another.</summary>
public sealed partial class Exhibition
{
    public ExhibitionState State { get; private set; } = ExhibitionState.None;

    public eArena arena;
    public RobotCardInfo? playerCardInfo;
    public RobotCardInfo? opponentCardInfo;

    /// <summary>Whose way of fighting the rival has.</summary>
    public eTiers difficulty = eTiers.INVALID_INDEX;

    public bool IsActive => State == ExhibitionState.Fight;

    /// <summary>The fight has begun.</summary>
    public void SetExhibitionInTransist()
    {
        if (State == ExhibitionState.Fight)
            State = ExhibitionState.Intransit;
    }

    /// <summary>It was left: it can be fought again.</summary>
    public void SetExhibitionCancel()
    {
        if (State == ExhibitionState.Intransit)
            State = ExhibitionState.Fight;
    }

    /// <summary>It was won.</summary>
    public void SetExhibitionUnderClaim()
    {
        if (State == ExhibitionState.Intransit)
            State = ExhibitionState.Claim;
    }
}
