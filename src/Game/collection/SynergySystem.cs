using System.Numerics;

namespace Clankdown.Game;

/// <summary>Shows below the team being put together what its three robots can do together.</summary>
public sealed class SynergySystem : Component
{
    const int Team = Globals.MAX_PLAYERS_IN_EACH_TEAM;
    const string Highlight = "[FFC441]";

    /// <summary>The pipes of single robots; dark, since only a whole team has a synergy.</summary>
    public readonly Node?[] m_pipe = new Node?[Team];

    public Node? pipeall;
    public Label? m_PlayerSynergyActiveText, m_PlayerSynergyName, m_PlayerSynergyDiscription, m_SynergyDescription;

    /// <summary>The team by its places; the screen's own list.</summary>
    public List<eRobotCardName>? m_SelectedPlayerRobotList;

    public BaseScreen? callBackHandler;

    /// <summary>That of the team screen, while it is shown.</summary>
    public static SynergySystem? Instance => App.Current.Top.All<EditTeamScreen>().FirstOrDefault()?.m_SynergySystem;

    public static void Init() { }

    public void SetList(List<eRobotCardName> list, BaseScreen? callBackHandler) => (m_SelectedPlayerRobotList, this.callBackHandler) = (list, callBackHandler);

    /// <summary>Looks at the team as it is now. True when it has a synergy.</summary>
    public bool ValidateSynergy()
    {
        if (m_SelectedPlayerRobotList is not { } team)
            return false;

        EditTeamScreen? screen = callBackHandler as EditTeamScreen;
        screen?.GetEditedPlayerRobotList();
        ShowSynergySystem();
        m_SynergyDescription?.Text = Texts.Of("edit_team_synergy_text");

        ePassiveSkills synergy = SynergyOf(team);
        bool isActive = synergy != ePassiveSkills.None;
        if (isActive)
            Show(synergy);
        screen?.ReflectAPS(isActive, synergy);
        return isActive;
    }

    /// <summary>No synergy, whatever the team is.</summary>
    public void ShowSynergySystem()
    {
        foreach (Node? pipe in m_pipe)
            pipe?.On = false;
        ShowActive(false);
        m_PlayerSynergyActiveText?.Color = Vector4.One;
        m_PlayerSynergyActiveText?.Text = Texts.Of("synergy_inactive");
    }

    protected override void OnCreate()
    {
        Node? ground = Node.Find("SynergyBg");
        for (int i = 0; i < m_pipe.Length; i++)
            m_pipe[i] = ground?.Find($"pipe{i + 1}");
        pipeall = ground?.Find("pipeall");
        m_PlayerSynergyActiveText = ground.Part<Label>("SynergyActiveText");
        m_PlayerSynergyName = ground.Part<Label>("SynergyName");
        m_PlayerSynergyDiscription = ground.Part<Label>("SynergyDiscription");
        m_SynergyDescription = Node.Parent?.Parent?.Find("Synergy/synergy_description")?.Get<Label>();
    }

    void Show(ePassiveSkills synergy)
    {
        ShowActive(true);
        m_PlayerSynergyName?.Text = Texts.Of(synergy + "_text");
        m_PlayerSynergyDiscription?.Text = Texts.Of(synergy + "_disc_text");
        m_SynergyDescription?.Text = $"{Highlight}{Texts.Of("synergy_active").ToUpperInvariant()}[-]";
        Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_synergy_active);
    }

    void ShowActive(bool isActive)
    {
        pipeall?.On = isActive;
        m_PlayerSynergyActiveText?.Node.On = !isActive;
        m_PlayerSynergyName?.Node.On = isActive;
        m_PlayerSynergyDiscription?.Node.On = isActive;
    }

    /// <summary>The first in the table that all three belong to.</summary>
    static ePassiveSkills SynergyOf(List<eRobotCardName> team)
    {
        PassiveSkills skills = PassiveSkills.Instance;
        List<eRobotCardName> friends = skills.GetMatchingSynergyRobots(team);
        return team.Count(robot => robot != eRobotCardName.none && friends.Contains(robot)) == Team
            && skills.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, team) is [var first, ..] ? first : ePassiveSkills.None;
    }
}
