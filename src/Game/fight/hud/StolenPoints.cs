/*
 * Flies the loot node from the rival's button to the patch in the own corner, then hides the loot
 * and replays the patch.
 */
namespace Clankdown.Game;

/// <summary>A buff steals the rival's special points: they fly across the screen.</summary>
sealed class StolenPoints(Node rivalsCorner, Node ownCorner)
{
    readonly Node _start = rivalsCorner["sp2_btn"];
    readonly Node _loot = rivalsCorner["thung_ways_positionanim"];
    readonly Node _landing = ownCorner["thung_ways_whitepatch"];

    public void Fly()
    {
        TweenPosition way = _loot.Own<TweenPosition>();
        way.From = _start.World;
        way.To = _landing.World;
        way.Duration = BuffsInFight.SecondsToSteal;
        way.Clock = Clock.Game;
        // Assigned, not added, so a second flight does not stack handlers.
        way.Finished = () =>
        {
            _loot.On = false;
            _landing.Replay();
        };
        _loot.Replay();
    }
}
