namespace Clankdown.Game;

/// <summary>Follows the last fight of a ladder: the beaten team is crossed out, and the ladder is complete. The page leads on by itself.</summary>
public sealed class LadderDoneScreen : BaseScreen<CareerFight>
{
    const float SecondsToRead = 1.5f;

    TeamRow _team = null!;
    BeatenTeam _beaten = null!;

    Node Versus => Node["VSbg"];
    Node Done => Node["ladder_completed_txt"];

    public override MenuParts Around => MenuParts.Bar;

    protected override void OnCreate()
    {
        _team = new(Node.Find<Grid>("PlayerGrid"));
        _beaten = Node["DefeatedOppGrid"].Add<BeatenTeam>();
    }

    protected override CareerFight Usual => Career.FightAt(Career.Playing);

    /// <param name="won">The ladder's last fight.</param>
    public override void ShowScreen(CareerFight won)
    {
        base.ShowScreen(won);
        Versus.On = true;
        Done.On = false;
        Node.Find<Label>("Fight").Text = Texts.Say($"circuit_no|{won.Place.Ladder + 1}");
        PreFightHeader.ShowLadder(Node, won.Place, Texts.Of("ui_ladder_done"));
        _team.Show(won, won.Players);
        Run(CrossOut(won));
    }

    /// <summary>There is no screen to go back to.</summary>
    public override void BackButtonPressed() { }

    public override void DeviceBackKeyPressed() { }

    IEnumerable<Wait> CrossOut(CareerFight won)
    {
        foreach (Wait step in _beaten.CrossOut(won))
            yield return step;

        Versus.On = false;
        Done.On = true;
        MenuSounds.Play(eSoundName.X5_sfx_ladder_unlocked);
        yield return Wait.Seconds(SecondsToRead);
        m_MainMenuController.ShowNext();
    }
}
