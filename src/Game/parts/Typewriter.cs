namespace Clankdown.Game;

/// <summary>A typewriter effect: shows a text letter by letter, with its sound, and pauses after each sentence. Tags and icons appear whole.</summary>
sealed class Typewriter
{
    const string Stops = "\n!.?";
    const int Pause = 4;

    string _text = "";
    int _typed;
    double _last;
    float _pause;

    public void Show(Label label) => label.Type(_text, _typed);

    public bool IsDone => _typed >= _text.Length;

    public void Begin(string text)
    {
        _text = text;
        _typed = 0;
    }

    /// <summary>Leaves only the last letter to type.</summary>
    public void Skip() => _typed = Math.Max(0, _text.Length - 1);

    /// <summary>Types the next letter if it is time for it. Returns true when that was the last.</summary>
    public bool Type(int charsPerSecond)
    {
        if (IsDone || Clock.Real.Since(_last) < _pause)
            return false;

        _last = Clock.Real.Now;
        _pause = (Stops.Contains(_text[_typed]) ? Pause : 1f) / Math.Max(1, charsPerSecond);
        _typed = Math.Min(_text.Length, _typed + TextTag.At(_text, _typed) + 1);
        if (_typed < _text.Length)
            MenuSounds.Play(eSoundName.X5_sfx_text_type);
        else
            MenuSounds.Stop();
        return IsDone;
    }
}
