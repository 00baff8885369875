using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// At which frames a robot's special strikes, as its clip has them. The first special has one blow that counts, the second two, the third three;
/// whatever comes before them only plays with the rival.
/// </summary>
readonly struct SpecialBlows
{
    readonly int[]? _frames;
    readonly int _counting;

    public SpecialBlows(string robot, eCharacterState state)
    {
        _counting = state.IsSpecialReaction() ? state - eCharacterState.SP1Reaction + 1 : state.SpecialNumber();
        if (_counting > 0)
            _frames = [.. Moves.Of(ContentFolder.Shipped, robot)[$"sp{_counting}"].Strikes.Select(strike => (int)strike.Frame)];
    }

    public IEnumerable<int> Touches => (_frames ?? []).SkipLast(_counting);

    public IEnumerable<int> Counting => (_frames ?? []).TakeLast(_counting);
}
