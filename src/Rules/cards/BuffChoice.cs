namespace Clankdown.Rules;

/// <summary>The buffs that the player chooses before a fight: at most one for each robot of the team. Nothing is spent before the fight.</summary>
public sealed class BuffChoice
{
    readonly eBuffs[] _chosen = [.. Enumerable.Repeat(eBuffs.NONE, PlayerGameData.TeamSize)];

    /// <summary>Raised with a buff when more or fewer of it are left.</summary>
    public static readonly Signal<eBuffs> CountChanged = new();

    /// <summary>One for each place in the team.</summary>
    public IReadOnlyList<eBuffs> Chosen => _chosen;

    /// <summary>How many of a buff the player can still choose.</summary>
    public int Left(eBuffs buff) => buff.Copies - _chosen.Count(chosen => chosen == buff);

    /// <summary>Gives a place this buff, or none. The one that was there is left again.</summary>
    public void Choose(int place, eBuffs buff)
    {
        eBuffs before = _chosen[place];
        _chosen[place] = buff;
        if (before != eBuffs.NONE)
            CountChanged.Send(before);
        if (buff != eBuffs.NONE)
            CountChanged.Send(buff);
    }

    public void Swap(int place, int other) => (_chosen[place], _chosen[other]) = (_chosen[other], _chosen[place]);
}
