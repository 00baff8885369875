namespace Clankdown.Game;

/// <summary>A page of synergies, each with its robots.</summary>
sealed class SynergyList(Node screen)
{
    const string Before = "0_";

    readonly Grid _grid = screen.Find<Grid>("synergy_grid");

    /// <param name="first">The robot that the page is about, if any.</param>
    public void Fill(IEnumerable<ePassiveSkills> synergies, eRobotCardName first, Action<eRobotCardName> pressed)
    {
        _grid.Node.Clear();
        foreach (ePassiveSkills synergy in synergies)
        {
            if (CardMaker.SynergyPack(synergy, _grid.Node, RobotFace.Partner, first) is not { } pack)
                continue;
            pack.Node.Name = Before + pack.Node.Name;
            foreach (RobotCardHandler card in pack.Node.All<RobotCardHandler>())
                card.Node.Get<Button>()?.Pressed = _ => pressed(card.RobotName);
        }
        _grid.Reposition(toStart: true);
    }
}
