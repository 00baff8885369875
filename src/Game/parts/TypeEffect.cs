namespace Clankdown.Game;

/// <summary>
/// A typewriter effect on the label beside it: each time it is enabled, it shows the text letter by letter, with a sound, and pauses after each
/// sentence. Tags and icons appear whole. A touch or a key shows the whole text.
/// </summary>
public class TypeEffect : Component
{
    const string Stops = "\n!.?";
    const int Pause = 4;

    Label? _label;
    string _text = "";
    int _typed;
    double _last;
    float _pause;
    bool _isNew;

    /// <summary>Called when a whole text is shown.</summary>
    public static readonly Signal Finished = new();

    public int charsPerSecond { get; set; } = 40;

    protected override void OnEnable()
    {
        _label = Node.Get<Label>();
        _text = _label?.Whole ?? "";
        _typed = 0;
        _isNew = true;
        _label?.Type(_text, 0);
    }

    protected override void OnStep()
    {
        bool isSkipped = App.Current.Input.Touch != null || App.Current.Input.PressedAny;
        if (isSkipped && !_isNew)           // the press that opened the page is not meant for its text
            Skip();
        _isNew = false;
        if (_typed < _text.Length && Clock.Real.Since(_last) >= _pause)
            Type();
    }

    /// <summary>Leaves only the last letter to type.</summary>
    protected void Skip() => _typed = Math.Max(0, _text.Length - 1);

    void Type()
    {
        _last = Clock.Real.Now;
        float letters = Stops.Contains(_text[_typed]) ? Pause : 1;
        _pause = letters / Math.Max(1, charsPerSecond);
        _typed = Math.Min(_text.Length, _typed + TextTag.At(_text, _typed) + 1);
        _label!.Type(_text, _typed);
        if (_typed < _text.Length)
        {
            MenuSounds.Play(eSoundName.X5_sfx_text_type);
            return;
        }

        MenuSounds.Stop();
        Enabled = false;
        Finished.Send();
    }
}
