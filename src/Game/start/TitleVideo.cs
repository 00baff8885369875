namespace Clankdown.Game;

/// <summary>The opening sequence, in which the light comes on over the player's team. Controls its sounds, its title and its end.</summary>
public sealed class TitleVideo : Component
{
    const float Seconds = 7.1f, Light = 0.3f, NameGoes = 1.8f;      // seconds; the game's name disappears while the robots cheer

    Action? _finished;
    bool _canBeSkipped;
    double _began;
    bool _isLit, _isNameGone;

    /// <param name="canBeSkipped">Whether any key or click ends it.</param>
    public static void Play(bool canBeSkipped, Action finished)
    {
        if (Node.Named(nameof(TitleVideo))?.Get<TitleVideo>() is { } title)
            title.Begin(canBeSkipped, finished);
        else
            finished();
    }

    /// <summary>At the first launch the terms are shown before, which have the game's name on them, too.</summary>
    protected override void OnCreate() => Node["name"].On = VideoPlayer.HasAgreed;

    protected override void OnStep()
    {
        if (_finished == null)
            return;

        float time = Clock.Real.Since(_began);
        if (!_isLit && time >= Light)
            LightUp();
        if (!_isNameGone && time >= NameGoes)
        {
            _isNameGone = true;
            Node["name"].Replay();
        }
        if (time >= Seconds || _canBeSkipped && App.Current.Input.PressedAny)
            End(_finished);
    }

    void Begin(bool canBeSkipped, Action finished)
    {
        _canBeSkipped = canBeSkipped;
        _finished = finished;
        _began = Clock.Real.Now;
        Node["name"].On = Node["sequence"].On = true;
        MenuSounds.Play(eSoundName.X5_sfx_tier_unlocked);
    }

    void LightUp()
    {
        _isLit = true;
        TitleTeam.LightUp(Seconds - Light);
        Sounds.Play(RingSounds.Crowd, "crowd_roar");
    }

    void End(Action finished)
    {
        TitleTeam.Leave();
        _finished = null;
        finished();
    }
}
