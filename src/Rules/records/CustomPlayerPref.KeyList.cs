namespace Clankdown.Rules;

public static partial class CustomPlayerPref
{
    /// <summary>The names of all values of one kind, kept in the plain preferences so that they can be listed.</summary>
    internal sealed class KeyList(string preference)
    {
        const char Separator = '~';

        readonly List<string> _names = [.. Prefs.GetText(preference).Split(Separator, StringSplitOptions.RemoveEmptyEntries)];

        public IReadOnlyList<string> Names => _names;

        public void Remember(string name)
        {
            if (_names.Contains(name))
                return;

            _names.Add(name);
            Prefs.Set(preference, string.Join(Separator, _names));
        }

        public void Clear()
        {
            _names.Clear();
            Prefs.Set(preference, "");
        }
    }
}
