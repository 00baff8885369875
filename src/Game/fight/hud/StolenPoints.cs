namespace Clankdown.Game;

/// <summary>A buff steals the rival's special points: they fly across the screen.</summary>
sealed class StolenPoints(Node rivalsCorner, Node ownCorner)
{
    readonly Node _start = rivalsCorner["sp2_btn"], _loot = rivalsCorner["thung_ways_positionanim"], _landing = ownCorner["thung_ways_whitepatch"];

    public void Fly()
    {
        TweenPosition way = _loot.Own<TweenPosition>();
        (way.From, way.To) = (_start.World, _landing.World);
        (way.Duration, way.Clock) = (BuffsInFight.SecondsToSteal, Clock.Game);
        way.Finished = () =>
        {
            _loot.On = false;
            _landing.Replay();
        };
        _loot.Replay();
    }
}
