using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;

namespace Clankdown.Desktop.Picture;

/// <summary>Draws the effects and lights that are nodes of the scene, at the place where their bones are drawn.</summary>
sealed class NodeEffects(ContentFolder content, FightEffects effects, Troupe troupe)
{
    const float BeforeRobot = 0.7f;         // metres from a bone to its light
    const float Frame = (float)Clock.StepSeconds;

    readonly Dictionary<Particles, Effect> _running = [];

    public void Follow(SceneParts scene)
    {
        effects.Lamps.Clear();
        foreach (Light light in scene.Lights)
            effects.Lamps.Add(new(PlaceOf(light), new Vector3(light.Color.X, light.Color.Y, light.Color.Z) * light.Color.W, Light.Range));
        foreach (Particles node in scene.Effects)
            if (!_running.ContainsKey(node) && Start(node) is { } begun)
                _running[node] = begun;
        foreach ((Particles node, Effect effect) in _running.ToArray())
        {
            effect.IsHeld = node.IsPaused;
            if (node is { Alive: true, Active: true } and ({ IsPlaying: true } or { IsPaused: true }))
                continue;
            effect.Stop();
            _running.Remove(node);
        }
    }

    /// <summary>Starts an effect; null if its robot is not shown yet.</summary>
    Effect? Start(Particles node)
    {
        if (!EffectBook.Of(content).Has(node.Path) || Whose(node) is not { } owner)
            return null;

        Spot spot = SpotOf(node, owner);
        Vector3? direction = null;
        EffectBook.Entry entry = EffectBook.Of(content).Find(node.Path);
        if (owner.Rival is { Blow: { } } attacker && (entry.IsBlow || entry.IsCatch))
            (spot, direction) = (Spot.In(attacker.StrikePoint), entry.IsBlow ? attacker.StrikeDirection : null);
        float? lasts = node.Length > 0 ? node.Length - node.Time : float.MaxValue;
        Spot? target = troupe.Find(node.Target?.Above<Model>()) is { } there ? Spot.On(there.Fighter, BoneOf(node.Target)) : null;
        Effect effect = effects.Play(node.Path, spot, owner, direction, lasts, target);
        if (node.IsPaused)                      // before its first frame: it catches up
            for (float age = 0; age < node.Time; age += Frame)
                effect.Step(Frame);
        return effect;
    }

    static Spot SpotOf(Particles node, Fighter owner)
    {
        if (node.Place is { } place)
            return Spot.Read(place)(owner);

        int bone = BoneOf(node.Node.Parent);
        return bone >= 0 ? Spot.On(owner, bone) : Spot.In(node.Node.World);
    }

    /// <summary>The place of a light: in front of its bone, so that it lights the robot.</summary>
    Vector3 PlaceOf(Light light)
    {
        int bone = BoneOf(light.Node.Parent);
        if (bone < 0 || troupe.Find(light.Node.Above<Model>())?.Fighter is not { } owner)
            return light.Node.World;
        return Spot.On(owner, bone).Now + owner.Post.Forward * BeforeRobot;
    }

    /// <summary>The robot that an effect belongs to, or the nearest one.</summary>
    Fighter? Whose(Particles node) =>
        troupe.Find(node.Node.Above<Model>())?.Fighter
        ?? troupe.Fighters.MinBy(fighter => Vector3.DistanceSquared(fighter.Post.Place, node.Node.World));

    /// <summary>The bone of a node or of its nearest ancestor that has one; -1 outside a robot.</summary>
    static int BoneOf(Node? node)
    {
        for (; node != null; node = node.Parent)
            if (RobotTemplate.BoneOf(node.Name) is >= 0 and var bone)
                return bone;
        return -1;
    }
}
