namespace Clankdown.Game;

/// <summary>Shows the synergy of the team that is being edited, and reports it to the screen.</summary>
public sealed class SynergySystem : Component
{
    const string Highlight = "[FFC441]";

    internal SynergyLines _lines = null!;
    Label? _synergyDescription;

    /// <summary>The team by its slots; the screen's own list.</summary>
    List<eRobotCardName>? _selectedPlayerRobotList;

    EditTeamScreen? callBackHandler;

    public void SetList(List<eRobotCardName> list, EditTeamScreen callBackHandler)
    {
        _selectedPlayerRobotList = list;
        this.callBackHandler = callBackHandler;
    }

    /// <summary>Checks the current team, and returns whether it has a synergy.</summary>
    public bool ValidateSynergy()
    {
        if (_selectedPlayerRobotList is not { } team)
            return false;

        callBackHandler?.GetEditedPlayerRobotList();
        ePassiveSkills synergy = PassiveSkills.Instance.SynergyOf(team);
        bool isActive = synergy != ePassiveSkills.None;
        _lines.Show(synergy);
        _synergyDescription?.Text = isActive ? $"{Highlight}{Texts.Capitals("synergy_active")}[-]" : Texts.Of("edit_team_synergy_text");
        if (isActive)
            MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
        callBackHandler?.ReflectAPS(synergy);
        return isActive;
    }

    protected override void OnCreate()
    {
        _lines = new SynergyLines(Node["SynergyBg"]);
        _synergyDescription = Node.Parent?.Parent?.Find("Synergy/synergy_description")?.Get<Label>();
    }
}
