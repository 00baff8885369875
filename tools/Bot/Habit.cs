namespace Clankdown.Bot;

/// <summary>What somebody does with eyes closed: these keys, whatever the rival does. For measuring what must not win.</summary>
/// <param name="Keys">In turn, again and again. A guard is held until the next key, a blow is not.</param>
/// <param name="Gap">Steps from key to key.</param>
public sealed record Habit(Key[] Keys, int Gap = 10)
{
    const int Stroke = 2;

    /// <summary>Any of them in place of the next.</summary>
    public bool IsRandom { get; init; }

    /// <summary>Opens its eyes for the arrow behind a light string.</summary>
    public bool FollowsArrows { get; init; }

    public Hands Play(int step, Random chance, ref Key key)
    {
        int within = step % Gap, turn = step / Gap;
        if (within == 0)
            key = IsRandom ? Keys[chance.Next(Keys.Length)] : At(turn);
        bool isDown = within < Stroke || key == FightKeys.Guard && (within < Gap - Stroke || At(turn + 1) == FightKeys.Guard);
        return isDown ? new Hands(Keys: [key]) : default;
    }

    Key At(int turn) => Keys[turn % Keys.Length];
}
