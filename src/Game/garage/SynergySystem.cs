namespace Clankdown.Game;

/// <summary>Shows the synergy of the team that is being edited, and reports it to the screen.</summary>
public sealed class SynergySystem : Component
{
    const string Highlight = "[FFC441]";

    internal SynergyLines _lines = null!;
    Label? m_SynergyDescription;

    /// <summary>The team by its slots; the screen's own list.</summary>
    List<eRobotCardName>? m_SelectedPlayerRobotList;

    EditTeamScreen? callBackHandler;

    public void SetList(List<eRobotCardName> list, EditTeamScreen callBackHandler)
    {
        m_SelectedPlayerRobotList = list;
        this.callBackHandler = callBackHandler;
    }

    /// <summary>Checks the current team, and returns whether it has a synergy.</summary>
    public bool ValidateSynergy()
    {
        if (m_SelectedPlayerRobotList is not { } team)
            return false;

        callBackHandler?.GetEditedPlayerRobotList();
        ePassiveSkills synergy = PassiveSkills.Instance.SynergyOf(team);
        bool isActive = synergy != ePassiveSkills.None;
        _lines.Show(synergy);
        m_SynergyDescription?.Text = isActive ? $"{Highlight}{Texts.Capitals("synergy_active")}[-]" : Texts.Of("edit_team_synergy_text");
        if (isActive)
            MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        callBackHandler?.ReflectAPS(synergy);
        return isActive;
    }

    protected override void OnCreate()
    {
        _lines = new SynergyLines(Node["SynergyBg"]);
        m_SynergyDescription = Node.Parent?.Parent?.Find("Synergy/synergy_description")?.Get<Label>();
    }
}
