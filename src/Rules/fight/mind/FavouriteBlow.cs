namespace Clankdown.Rules;

/// <summary>What a team learns of the player (its whole player modelling): with which blow the last combos began.</summary>
public sealed class FavouriteBlow
{
    const int Forgotten = 2;        // by each combo that begins otherwise

    eCharacterState _first;

    /// <summary>Combos that began with it, nearly in a row.</summary>
    public int Combos { get; private set; }

    public void Begin(eCharacterState first)
    {
        if (first == _first)
            Combos++;
        else if (Combos > Forgotten)
            Combos -= Forgotten;
        else
            (_first, Combos) = (first, 1);
    }
}
