namespace Clankdown.Game;

/// <summary>The title sequence. Its layout moves by itself; this gives it its sounds and its end.</summary>
public sealed class TitleVideo : Component
{
    const float Seconds = 7.1f;

    static readonly (float At, eSoundName Sound)[] Score =
    [
        .. Enumerable.Range(0, 9).Select(works => (0.7f + works * 0.28f, eSoundName.X5_sfx_special_led_blink)),
        (3.5f, eSoundName.X5_sfx_pulse), (3.8f, eSoundName.X5_sfx_pulse), (4.1f, eSoundName.X5_sfx_pulse),
        (4.7f, eSoundName.X5_sfx_result_slam),
    ];

    Action? _finished;
    bool _canBeSkipped;
    double _began;
    int _next;

    /// <summary>Plays the one of this scene; any key or click ends it if it may.</summary>
    public static void Play(bool canBeSkipped, Action finished)
    {
        if (Node.Named(nameof(TitleVideo))?.Get<TitleVideo>() is { } title)
            title.Begin(canBeSkipped, finished);
        else
            finished();
    }

    protected override void OnStep()
    {
        if (_finished == null)
            return;

        float time = Clock.Real.Since(_began);
        for (; _next < Score.Length && time >= Score[_next].At; _next++)
            Globals.PlayMenuSound(Score[_next].Sound);
        if (time >= Seconds || _canBeSkipped && App.Current.Input.PressedAny)
            End(_finished);
    }

    void Begin(bool canBeSkipped, Action finished)
    {
        (_canBeSkipped, _finished, _began, _next) = (canBeSkipped, finished, Clock.Real.Now, 0);
        Node["sequence"].On = true;
    }

    void End(Action finished)
    {
        _finished = null;
        finished();
    }
}
