using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The cutscenes with a foreman: how the player's robot meets it, and how it wins.</summary>
public static class Encounter
{
    const string Known = "ForemenMet";      // one bit for each

    const float Seconds = 2, Dark = 1.3f;
    const float Nearer = 0.08f;             // share of the distance to its target that the camera moves during a shot
    const float Face = 0.88f;               // share of a robot's height
    const float Daylight = 0;               // the hour for which arenas are designed
    const int LastForeman = Career.WorksCount;              // its works is dark from the beginning, so a lamp is switched on there instead
    const float Farther = 14;               // metres for each metre of extra height, so that a tall visitor does not hide the foreman

    static readonly Vector3 Aside = Vector3.Normalize(new(1, 0, 0.25f));

    /// <summary>Plays the introduction of a works' foreman; null if the player knows it. Its last shot stays until the foreman's words are closed.</summary>
    /// <param name="tier">From 0.</param>
    /// <param name="over">The screens that would cover it.</param>
    public static Film? Meet(int tier, params IEnumerable<Node> over)
    {
        int known = Prefs.GetInt(Known);
        int foreman = 1 << tier;
        if ((known & foreman) != 0)
            return null;

        Prefs.Set(Known, known | foreman);
        Film film = Film.Make(Arenas.Of(tier));
        foreach (Node page in over)
            film.Hide(page);
        if (QuestMenuController.Instance is { } quests)
            film.Hide(quests.Node);
        Shot[] shots = [.. Shots(film, tier)];
        shots[^1] = shots[^1] with { Seconds = float.PositiveInfinity };
        film.Roll(shots);
        return film;
    }

    /// <summary>Plays the defeat of a foreman: its light goes out, and the light of the works comes on over the player's team.</summary>
    public static Film Part(int tier, Action lit)
    {
        Film film = Film.Make(Arenas.Of(tier));
        Node[] team = Trio.Cast(film);
        Shot[] shots = [.. Shots(film, tier)];
        Shot dark = shots[0] with
        {
            Seconds = Dark,
            From = shots[0].To,
            Hour = tier + 1 < LastForeman ? LightHour.OfForeman(LastForeman) : LightHour.Lamp,
            Begins = PutOut,
        };
        film.Roll([.. shots, dark, Shot.Towards(Trio.View, Nearer, float.PositiveInfinity, Daylight, Celebrate)]);
        return film;

        void PutOut()
        {
            shots[0].Begins!();
            MenuSounds.Play(eSoundName.X5_sfx_battery_discharge);
        }

        void Celebrate()
        {
            film.Show(team);
            foreach ((int i, Node robot) in team.Index())
                Film.Act(robot, Trio.Joy(i));
            lit();
        }
    }

    static IEnumerable<Shot> Shots(Film film, int tier)
    {
        eRobotCardName robot = Saved.Game.m_PlayerRobotTeam[0];
        IReadOnlyDictionary<string, Viewpoint> views = ArenaReader.Shots(ContentFolder.Shipped, Arenas.Of(tier));
        float light = LightHour.OfForeman(tier + 1);
        float height = Roster.Of(ContentFolder.Shipped)[$"{robot}"].Height;
        float distance = MathF.Max(0, (height - Trio.UsualHeight) * Farther);
        Node visitor = film.Cast(robot, -Vector3.UnitZ * distance, -Vector3.UnitZ);
        Node listener = film.Cast(robot, Vector3.Zero, Aside);
        return
        [
            Shot.Towards(views["visitor"], Nearer, Seconds, light, () => Enter(visitor)),
            Shot.Towards(Listening(height), Nearer, Seconds, light, () => Enter(listener)),
            Shot.Towards(views["face"], Nearer, Seconds, light, () => film.Show()),        // stays while the foreman speaks
        ];

        void Enter(Node actor)
        {
            film.Show(actor);
            Film.Act(actor, Walk.Ease);         // its guard would hide its face
        }
    }

    /// <summary>Shows the robot from below, as it looks up to the foreman.</summary>
    static Viewpoint Listening(float height) => new(new(1.5f, height * 0.5f, 1.9f), new(0.1f, height * Face, 0), 38);
}
