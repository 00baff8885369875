using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The cutscenes with a foreman: how the player's robot meets it, and how it wins.</summary>
public static class Encounter
{
    const string Known = "ForemenMet";      // one bit for each

    const float Seconds = 2, Dark = 1.3f;
    const float Nearer = 0.08f;             // of its way the camera goes in a shot
    const float Face = 0.88f;               // of a robot's height
    const float Daylight = 0;               // the hour for which a place was made
    const int LastForeman = 9;              // who switches every place off; its own is dark anyway, and there a first lamp comes on
    const float Farther = 14;               // metres that a tall visitor stands farther away for each one more, or it would hide the foreman

    static readonly Vector3 Aside = Vector3.Normalize(new(1, 0, 0.25f));

    /// <summary>Plays the introduction of a works' foreman; null if the player knows it.</summary>
    /// <param name="tier">From 0.</param>
    /// <param name="over">The pages that would hide it.</param>
    public static Film? Meet(int tier, params IEnumerable<Node> over)
    {
        int known = Prefs.GetInt(Known), me = 1 << tier;
        if ((known & me) != 0)
            return null;

        Prefs.Set(Known, known | me);
        Film film = Film.Make(CareerPlace.Of(tier));
        foreach (Node page in over.Append(QuestMenuController.Instance?.Node).OfType<Node>())
            film.Hide(page);
        film.Roll(Shots(film, tier));
        return film;
    }

    /// <summary>The foreman is beaten: its light goes out, and that of the place comes on over the player's three.</summary>
    public static Film Part(int tier, Action lit)
    {
        Film film = Film.Make(CareerPlace.Of(tier));
        Node[] team = Trio.Cast(film);
        Shot[] shots = [.. Shots(film, tier)];
        film.Roll(
        [
            .. shots,
            shots[0] with { Seconds = Dark, From = shots[0].To, Hour = tier + 1 < LastForeman ? LightHour.OfForeman(LastForeman) : LightHour.Lamp, Begins = () =>
            {
                shots[0].Begins!();
                Globals.PlayMenuSound(eSoundName.X5_sfx_battery_discharge);
            } },
            Shot.Towards(Trio.View, Nearer, float.PositiveInfinity, Daylight, () =>
            {
                film.Show(team);
                foreach ((int i, Node robot) in team.Index())
                    Film.Act(robot, Trio.Joy(i));
                lit();
            }),
        ]);
        return film;
    }

    static IEnumerable<Shot> Shots(Film film, int tier)
    {
        eRobotCardName robot = PlayerGameData.Instance.m_PlayerRobotTeam[0];
        IReadOnlyDictionary<string, Viewpoint> views = ArenaReader.Shots(Content.Folder, CareerPlace.Of(tier));
        float light = LightHour.OfForeman(tier + 1);
        float height = Roster.Of(Content.Folder)[$"{robot}"].Height;
        Node visitor = film.Cast(robot, Vector3.UnitZ * -MathF.Max(0, (height - Trio.UsualHeight) * Farther), -Vector3.UnitZ), listener = film.Cast(robot, Vector3.Zero, Aside);
        return
        [
            Shot.Towards(views["visitor"], Nearer, Seconds, light, () => Enter(visitor)),
            Shot.Towards(views["face"], Nearer, Seconds, light, () => film.Show()),
            Shot.Towards(Listening(height), Nearer, Seconds, light, () => Enter(listener)),
        ];

        void Enter(Node actor)
        {
            film.Show(actor);
            Film.Act(actor, Walk.Ease);         // on guard it would hide its face
        }
    }

    /// <summary>From below: the robot looks up to somebody.</summary>
    static Viewpoint Listening(float height) => new(new(1.5f, height * 0.5f, 1.9f), new(0.1f, height * Face, 0), 38);
}
