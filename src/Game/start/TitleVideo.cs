namespace Clankdown.Game;

/// <summary>The opening: the light comes on over the player's own team. This gives it its sounds and its end.</summary>
public sealed class TitleVideo : Component
{
    const float Seconds = 7.1f, Light = 0.3f, NameGoes = 1.8f;      // the name makes room for the cheering robots

    Action? _finished;
    bool _canBeSkipped;
    double _began;
    bool _isLit, _isNameGone;

    /// <summary>Plays the one of this scene; any key or click ends it if it may.</summary>
    public static void Play(bool canBeSkipped, Action finished)
    {
        if (Node.Named(nameof(TitleVideo))?.Get<TitleVideo>() is { } title)
            title.Begin(canBeSkipped, finished);
        else
            finished();
    }

    /// <summary>What the player has to agree to first has the name on it, too.</summary>
    protected override void OnCreate() => Node["name"].On = Globals.LegalInfoShown != 0;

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
        Globals.PlayMenuSound(eSoundName.X5_sfx_tier_unlocked);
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
