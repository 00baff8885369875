namespace Clankdown.Game;

/// <summary>The pipes below a team. They glow if the three robots have a synergy, and a text explains it.</summary>
sealed class SynergyLines(Node panel)
{
    const string Secret = "?????";

    public void Show(ePassiveSkills synergy, bool isHidden = false)
    {
        bool isActive = synergy != ePassiveSkills.None;
        foreach (string pipe in (string[])["pipe1", "pipe2", "pipe3"])
            panel[pipe].On = false;
        panel["pipeall"].On = panel["SynergyName"].On = panel["SynergyDiscription"].On = isActive;
        panel["SynergyActiveText"].On = !isActive;
        panel.Find<Label>("SynergyActiveText").Text = Texts.Of("synergy_inactive");
        if (isActive)
        {
            panel.Find<Label>("SynergyName").Text = isHidden ? Secret : Texts.Capitals($"{synergy}_text");
            panel.Find<Label>("SynergyDiscription").Text = isHidden ? Secret : Texts.Say(synergy.Term);
        }
    }
}
