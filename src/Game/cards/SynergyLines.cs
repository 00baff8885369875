namespace Clankdown.Game;

/// <summary>The pipes below a team. They glow if the three robots have a synergy, and a text explains it.</summary>
sealed class SynergyLines(Node panel)
{
    const string Secret = "?????";

    /// <summary>Shows the team's synergy, and returns whether it has one.</summary>
    public bool Show(List<eRobotCardName> team, bool isHidden = false)
    {
        bool isActive = PassiveSkills.Instance.WorkTogether(team);
        foreach (string pipe in (string[])["pipe1", "pipe2", "pipe3"])
            panel[pipe].On = false;
        panel["pipeall"].On = panel["SynergyName"].On = panel["SynergyDiscription"].On = isActive;
        panel["SynergyActiveText"].On = !isActive;
        panel.Find<Label>("SynergyActiveText").Text = Texts.Of("synergy_inactive");
        if (isActive && PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, team) is [var skill, ..])
        {
            panel.Find<Label>("SynergyName").Text = isHidden ? Secret : Texts.Capitals($"{skill}_text");
            panel.Find<Label>("SynergyDiscription").Text = isHidden ? Secret : Texts.Of($"{skill}_disc_text");
        }
        return isActive;
    }
}
