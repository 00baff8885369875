namespace Clankdown.Compatibility;

/// <summary>For developers: chose the arena of the next fight. No scene has it.</summary>
public sealed class NavigationController : Component
{
    public bool m_bISGarageLevel = true;

    public string m_strIngameLevelName => Strings.GetSceneString(m_bISGarageLevel ? eScenes.GARAGE_ARENA : eScenes.TEMPLE_RUINED)!;

    public void Play()
    {
        Globals.NextLeveltoLoad = m_strIngameLevelName;
        App.Current.Load(Strings.GetSceneString(eScenes.LOADING_SCENE)!);
    }
}
