using System.Numerics;

namespace Clankdown.Game;

/// <summary>The rivals before a fight. Those of the next two fights are shown dimmed behind them.</summary>
public sealed class OpponentGridManager(Node side)
{
    static readonly Vector4[] Tints = [new(0.3f, 0.3f, 0.3f, 1), new(0.2f, 0.2f, 0.2f, 0.63f)];

    readonly Grid[] _behind = [side.Find<Grid>("OpponentGrid_2"), side.Find<Grid>("OpponentGrid_3")];
    readonly BeatenTeam _beaten = side["DefeatedOppGrid"].Add<BeatenTeam>();
    readonly Node _backdrop = side["AlphaBg"];

    /// <summary>This fight's rivals.</summary>
    public TeamRow Front { get; } = new(side.Find<Grid>("OpponentGrid_1"));

    /// <param name="later">How many of the next fights are shown, too.</param>
    public void Show(ChosenFight fight, int later)
    {
        _beaten.Node.On = _backdrop.On = false;
        Front.Show(fight, fight.Rivals);
        Front.Node.Settle();
        foreach (Grid row in _behind)
            row.Node.Clear();
        foreach ((int row, List<RivalRobotCardInfo> team) in fight.LaterRivals.Take(later).Index())
        {
            foreach (RivalRobotCardInfo rival in team)
                Tint(CardMaker.RivalCard(rival, _behind[row].Node, fight.Rules.ContainsKey(SpecialRule.HiddenRivals)).Node, Tints[row]);
            _behind[row].Reposition();
        }
    }

    /// <summary>Crosses out the team of the last fight. Then this fight's rivals come forward.</summary>
    public IEnumerable<Wait> Replace(ChosenFight won)
    {
        _backdrop.Settle();             // dims the teams that are still to come
        Front.Node.On = false;
        foreach (Wait step in _beaten.CrossOut(won))
            yield return step;

        _backdrop.Replay();
        yield return Front.Node.Replay();
        _backdrop.On = false;
    }

    static void Tint(Node card, Vector4 tint)
    {
        foreach (Widget part in card.All<Widget>())
            part.Color *= part is Label ? Vector4.Zero : tint;      // the row in front would hide half of each name
    }
}
