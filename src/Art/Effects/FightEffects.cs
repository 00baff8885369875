using System.Numerics;

namespace Clankdown.Art;

/// <summary>The particle system of a fight: starts effects by name, and draws them.</summary>
public sealed class FightEffects(EffectBook book)
{
    const int MaxLights = 4;

    readonly List<Effect> _running = [];
    readonly List<(float Far, Effect Of, int Piece)> _solid = [];
    readonly List<PointLight> _lights = [];
    int _started;

    public float Shake { get; private set; }            // of the camera, from 1 to 0
    public float Flash { get; private set; }            // of the whole screen, from 1 to 0
    public int Running => _running.Count;

    /// <summary>Lights that belong to no effect, for the next frame.</summary>
    public List<PointLight> Lamps { get; } = [];

    /// <summary>The strongest lights at the moment.</summary>
    public IReadOnlyList<PointLight> Lights
    {
        get
        {
            _lights.Clear();
            _lights.AddRange(Lamps);
            foreach (Effect e in _running)
                e.FindLights(_lights);
            _lights.Sort((a, b) => b.Color.LengthSquared().CompareTo(a.Color.LengthSquared()));
            if (_lights.Count > MaxLights)
                _lights.RemoveRange(MaxLights, _lights.Count - MaxLights);
            return _lights;
        }
    }

    /// <param name="name">As the game asks for it: "effects/impacts/heavyattack_gold_2" or its last part.</param>
    /// <param name="by">Its owner, whose family gives the colours and whose rival is the target.</param>
    /// <param name="direction">Of the blow; otherwise straight ahead.</param>
    /// <param name="lasts">For buffs and jets: seconds, instead of those in names.txt.</param>
    public Effect Play(string name, Spot spot, Fighter by, Vector3? direction = null, float? lasts = null, Spot? target = null)
    {
        EffectBook.Entry entry = book.Find(name);
        Vector3 ahead = by.Post.Forward;
        Spot end = target ?? (by.Rival is { } rival ? Spot.On(rival, Rig.Chest) : Spot.In(spot.Now + ahead * 1.6f));
        Vector3 way = direction is { } d && d.Length() > 0.1f ? Vector3.Normalize(d) : ahead;
        EffectRecipe recipe = book.RecipeOf(entry, by.Family, by.Robot.Weight);
        var effect = new Effect(recipe, spot, way, end, lasts ?? entry.Lasts, ++_started);
        _running.Add(effect);
        Step(effect, 0);
        return effect;
    }

    /// <summary>Shows what a clip asks for at one of its frames.</summary>
    public void Play(Cue cue, Fighter by)
    {
        if (cue.Where is { } where)
            Play(cue.Effect, where(by), by);
        Jolt(cue.Shake);
    }

    /// <summary>Shows dust if a body has hit the floor in this frame.</summary>
    public void ShowLanding(Fighter fighter)
    {
        const float Soft = 2, Hard = 4.5f;              // metres a second
        float speed = fighter.Landed;
        if (speed <= 0)
            return;
        string dust = speed > Hard ? "falleffect3" : speed > Soft ? "falleffect2" : "falleffect1";
        Play(dust, Spot.Under(fighter), fighter);
    }

    void Step(Effect effect, float dt)
    {
        effect.Step(dt);
        Shake = MathF.Max(Shake, effect.Shake);
        Flash = MathF.Max(Flash, effect.Blink);
    }

    /// <summary>Camera shake without any effect, from 0 to 1.</summary>
    public void Jolt(float shake) => Shake = MathF.Max(Shake, shake);

    public void Step(float dt)
    {
        Shake = MathF.Max(0, Shake - dt * 3.2f);
        Flash = MathF.Max(0, Flash - dt * 14);
        foreach (Effect e in _running)
            Step(e, dt);
        _running.RemoveAll(e => e.IsOver);
    }

    /// <param name="halos">Draws halos around the lamps of robots: for low quality, which has no bloom.</param>
    public void Write(Quads to, IEnumerable<Fighter> fighters, bool halos)
    {
        _solid.Clear();
        foreach (Effect e in _running)
            e.FindSolid(to.View.Eye, _solid);
        _solid.Sort((a, b) => b.Far.CompareTo(a.Far));
        foreach (var (_, effect, piece) in _solid)
            effect.Write(to, piece);
        foreach (Effect e in _running)
            e.WriteLight(to);
        foreach (Fighter f in fighters)
        {
            if (halos)
                WriteHalos(to, f);
            WriteTrail(to, f);
        }
    }

    static void WriteHalos(Quads to, Fighter f)
    {
        foreach (Lamp lamp in f.Robot.Lamps)
        {
            Matrix4x4 bone = f.World[lamp.Bone];
            if (MathF.Abs(bone.GetDeterminant()) > 0.5f)        // props that are hidden are scaled to almost 0
                Halo(to, Vector3.Transform(lamp.At, bone), lamp.Color * MathF.Min(1, f.Looks.Lamps));
        }
    }

    void WriteTrail(Quads to, Fighter f)
    {
        Palette colors = book.Colours(f.Family);
        Vector3 hot = colors.Find("hot") * 1.6f, cold = colors.Find("main");
        for (int i = 0; i + 1 < f.Trail.Count; i++)
        {
            BladeTrail.Piece a = f.Trail[i], b = f.Trail[i + 1];
            float age = a.Age / BladeTrail.Seconds;
            Vector3 color = Vector3.Lerp(hot, cold, MathF.Min(1, age * 2));
            to.Fading(b.From, a.From, a.To, b.To, QuadKind.Ribbon, color, Left(b.Age), Left(a.Age), new(age * 0.8f, 0.2f, 0));
        }
    }

    static float Left(float age) => MathF.Pow(MathF.Max(0, 1 - age / BladeTrail.Seconds), 1.3f);

    /// <summary>Drawn a little in front of the lamp, so that the lamp does not hide it.</summary>
    static void Halo(Quads to, Vector3 at, Vector3 color) => to.Sprite(at + Vector3.Normalize(to.View.Eye - at) * 0.3f, 0.16f, color, 0.5f);
}

/// <summary>A point light of an effect that falls on robots and floor; "reach" is its range in metres.</summary>
public readonly record struct PointLight(Vector3 At, Vector3 Color, float Reach);
