namespace Clankdown.Rules;

/// <summary>What a team remembers of the player: with which blow the last combos began.</summary>
public sealed class FavouriteBlow
{
    eCharacterState _first;

    /// <summary>Combos in a row that began with it.</summary>
    public int Combos { get; private set; }

    public void Begin(eCharacterState first) => (_first, Combos) = (first, first == _first ? Combos + 1 : 1);
}
