namespace Clankdown.Rules;

/// <summary>Something that saves itself in the preferences.</summary>
public interface SaveAndLoad
{
    void SaveToPrefs();
    bool LoadFromPrefs();
    string ToString();
}
