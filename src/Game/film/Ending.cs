/*
 * Casts every robot it needs at its final place, then hands the film a list of shots whose
 * callbacks show robots, start their walks and tell the caller how far the scene has come. Begin
 * returns only the film, which drives everything from then on. The last shot is endless and a key
 * does not end it, so the film runs until its End is called or its node is destroyed.
 */
using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// The cutscene at the end of the career: an empty deck at dawn. The player's team walks in, and each robot says something. Then all others come up behind them.
/// </summary>
sealed class Ending
{
    const string Place = nameof(eArena.aircraft_carrier);

    const float Empty = 1.8f, Arrives = 4.4f, Gather = 6;                       // seconds
    /// <summary>
    /// A line of 40 letters stays for 2.2 + 40 * 0.05 = 4.2 seconds.
    /// </summary>
    const float Speaks = 2.2f, PerLetter = 0.05f;
    const float Nearer = 0.07f, Face = 0.86f;
    const float Background = -4;                                                // robots farther back are drawn with fewer details
    const float Approach = 3.2f;                                                // metres that the others walk

    /// <summary>
    /// Indexed by place in the team, so a team may have at most three robots.
    /// </summary>
    static readonly Vector3[] Front = [new(0, 0, 0.9f), new(-1.9f, 0, 0.4f), new(1.9f, 0, 0.4f)];
    /// <summary>
    /// Holds 45 places. Each width is 1.6 metres times the gaps in its row, and counts alternate
    /// between odd and even, so each row stands half a gap beside the one before it.
    /// </summary>
    static readonly (int Count, float Z, float Width)[] Rows = [(7, -1.3f, 9.6f), (8, -2.8f, 11.2f), (9, -4.3f, 12.8f), (10, -5.8f, 14.4f), (11, -7.3f, 16)];

    static readonly Viewpoint Deck = new(new(0, 2.6f, 10), new(0, 2.3f, -4), 40);
    static readonly Viewpoint Boots = new(new(0.4f, 0.3f, 6.4f), new(0, 1.35f, 0), 36);
    static readonly Viewpoint All = new(new(0, 1.5f, 8.2f), new(0, 1.65f, -2), 38);
    static readonly Viewpoint Above = new(new(0, 6.2f, 9.8f), new(0, 1.6f, -3.4f), 37);

    readonly Film _film = Film.Make(Place);
    readonly Node[] _team, _others;

    Ending(Action<eRobotCardName> speak, Action steps, Action allCame)
    {
        eRobotCardName[] team = Saved.Game.m_PlayerRobotTeam;
        _team = [.. team.Select((robot, i) => _film.Cast(robot, Front[i], Vector3.UnitZ))];
        // Zip stops at the shorter list: robots beyond the last place would not appear, and spare
        // places stay empty.
        _others = [.. RobotCatalogue.Instance.Robots.Keys.Except(team).Zip(Places(), Cast)];
        _film.SkipsOneShot = true;
        // Roll makes the first cut at once, so the robots must be cast before it for the opening
        // shot to hide them.
        _film.Roll(
        [
            Shot.Towards(Deck, Nearer, Empty, LightHour.Dawn, () => _film.Show()),
            Shot.Towards(Boots, 0, Arrives, LightHour.Dawn, ComeIn),
            .. team.Select((robot, i) => Speech(robot, i, speak)),
            new Shot(Gather, All, All, LightHour.Dawn, () =>
            {
                steps();
                ComeUp();
            }),
            new Shot(float.PositiveInfinity, All, Above, LightHour.Dawn, allCame),
        ]);
    }

    /// <param name="speak">Called as each of the three begins to speak.</param>
    /// <param name="steps">Called when others are heard behind them.</param>
    /// <param name="allCame">Called when all robots have arrived.</param>
    public static Film Begin(Action<eRobotCardName> speak, Action steps, Action allCame) => new Ending(speak, steps, allCame)._film;

    static IEnumerable<Vector3> Places()
    {
        foreach ((int count, float z, float width) in Rows)
            for (int i = 0; i < count; i++)
            {
                // Runs from -0.5 to 0.5: in the row of seven, x goes from -4.8 over 0 to 4.8. A
                // row needs at least two robots, or this divides by zero.
                float fromMiddle = i / (count - 1f) - 0.5f;
                yield return new Vector3(width * fromMiddle, 0, z);
            }
    }

    Node Cast(eRobotCardName robot, Vector3 place)
    {
        Node actor = _film.Cast(robot, place, Vector3.UnitZ);
        // True for the last three rows, from -4.3 on.
        if (place.Z < Background)
            actor.Add<Extra>();
        return actor;
    }

    Shot Speech(eRobotCardName robot, int number, Action<eRobotCardName> speak)
    {
        float height = Roster.Of(ContentFolder.Shipped)[$"{robot}"].Height;
        Vector3 at = Front[number] + Vector3.UnitY * (height * Face);
        Viewpoint face = new(at + new Vector3(-0.5f, -0.35f, 2.55f), at - Vector3.UnitY * 0.12f, 34);
        return Shot.Towards(face, Nearer, Speaks + PerLetter * Texts.Of($"{robot}_end").Length, LightHour.Dawn, () =>
        {
            // The camera aims at the final places, but a key may have cut the walk short, so the
            // team has to arrive first.
            foreach (Node actor in _team)
                actor.Own<Walk>().Arrive();
            speak(robot);
        });
    }

    void ComeIn()
    {
        _film.Show(_team);
        foreach ((int i, Node actor) in _team.Index())
            Walk.Begin(actor, Front[i] - new Vector3(0, 0, 5.4f), Front[i]);
    }

    void ComeUp()
    {
        // Show hides whoever is not listed, so the team must be named again.
        _film.Show([.. _team, .. _others]);
        foreach (Node actor in _others)
            Walk.Begin(actor, actor.Position - Vector3.UnitZ * Approach, actor.Position);
    }
}
