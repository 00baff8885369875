namespace Clankdown.Game;

/// <summary>The pipes below a team: they glow if all three robots have a synergy, and say what it does.</summary>
sealed class SynergyLines(Node panel)
{
    const string Secret = "?????";

    /// <summary>Checks a team; true if it has a synergy.</summary>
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
