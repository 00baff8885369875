namespace Clankdown.Game;

/// <content>Longer effects: a jet's flame, trails, and one that moves by a clip of its own.</content>
public sealed partial class AnimationEvents
{
    const string Flame = "Vantrix_jetpack_fire";
    const string EffectClip = "Take 001";
    const string EffectTrail = "mesh_anim_trail";

    /// <summary>Plays the latest animated effect.</summary>
    public ClipPlayer? vfxAnimationptr;

    public bool m_bIsANimatedVFXPlaying;

    /// <summary>The effect's speed before a quick-time event slowed it.</summary>
    public float originalSpeed;

    /// <summary>Trails inside that effect.</summary>
    public List<Node>? Mesh_animation_trail;

    List<Node> _specialTrails = [];

    [ClipEvent] public void StartJetpackVfx() => SwitchFlame(true);
    [ClipEvent] public void CloseJetpackVfx() => SwitchFlame(false);

    [ClipEvent] public void ShowMeshAnimTrailEffect() => Switch(Mesh_animation_trail, true);
    [ClipEvent] public void HideMeshAnimTrailEffect() => Switch(Mesh_animation_trail, false);
    [ClipEvent] public void ShowSpecialWeaponTrailEffect() => Switch(_specialTrails, true);
    [ClipEvent] public void HideSpecialWeaponTrailEffect() => Switch(_specialTrails, false);

    [ClipEvent]
    public void TriggerAnimatedVFX(string effect)
    {
        (vfxAnimationptr, m_bIsANimatedVFXPlaying) = (null, false);
        if (Content.Make(Folder + effect) is not { } made)
            return;

        (made.World, made.WorldRotation) = (Node.World, Node.WorldRotation);
        vfxAnimationptr = made.All<ClipPlayer>().FirstOrDefault();
        m_bIsANimatedVFXPlaying = vfxAnimationptr?.Clips.Any() == true;
        Mesh_animation_trail = made.All<Trail>().ToList() is { Count: > 0 } trails
            ? [.. trails.Select(trail => trail.Node).Where(node => node.Name == EffectTrail)] : null;
        Switch(Mesh_animation_trail, false);
    }

    /// <summary>A special's quick-time event slows everything that moves.</summary>
    public void ChangeVFXClipSpeed(float speed)
    {
        if (EffectRun is not { } run)
            return;

        originalSpeed = run.Speed;
        run.Speed = speed;
    }

    public void ResetVFXClipSpeed()
    {
        if (EffectRun is not { } run)
            return;

        run.Speed = originalSpeed;
        (vfxAnimationptr, m_bIsANimatedVFXPlaying) = (null, false);
    }

    ClipRun? EffectRun => m_bIsANimatedVFXPlaying && vfxAnimationptr is { Alive: true, Current: { } run } && run.Clip.Name == EffectClip ? run : null;

    void SwitchFlame(bool on)
    {
        if (MiddleBody?.Search(Flame) is { } flame)
            flame.On = on;
        else
            Log.Error($"{Node.Name} has no {Flame}");
    }

    static void Switch(List<Node>? trails, bool on)
    {
        foreach (Node trail in trails ?? [])
            if (trail.Alive)
                trail.On = on;
    }
}
