using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// The frames in which a robot's special strikes, from its clip. The last one, two or three strikes (for the first, second and third special) are
/// its blows, which do damage; those before are light touches.
/// </summary>
readonly struct SpecialBlows
{
    readonly int[]? _frames;
    readonly int _counting;

    public SpecialBlows(string robot, eCharacterState state)
    {
        _counting = state.IsSpecialReaction() ? state - eCharacterState.SP1Reaction + 1 : state.SpecialIndex() + 1;
        if (_counting > 0)
            _frames = [.. Moves.Of(ContentFolder.Shipped, robot)[$"sp{_counting}"].Strikes.Select(strike => (int)strike.Frame)];
    }

    public IEnumerable<int> Touches => (_frames ?? []).SkipLast(_counting);

    public IEnumerable<int> Counting => (_frames ?? []).TakeLast(_counting);
}
