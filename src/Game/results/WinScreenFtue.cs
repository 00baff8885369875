namespace Clankdown.Game;

/// <summary>The result of the very first fight. It shows no numbers, only the three robots, and Wren who comments on them.</summary>
public sealed class WinScreenFtue : ResultScreen
{
    const string Speech = "ftue_win_description";

    Node[] _cards = [];

    Node Heading => Node["ai_heading"];
    Node Words => Node["ai_text"];
    Node Fade => Node["alphaBgAnimation"];

    protected override void OnCreate()
    {
        base.OnCreate();
        _cards = [.. Enumerable.Range(1, PlayerGameData.TeamSize).Select(place => Node[$"CardBg{place}"])];
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        foreach ((int place, PlayerRobotCardInfo robot) in Fight.Chosen.Players.OfType<PlayerRobotCardInfo>().Index())
            CardMaker.BigRobotCard(RobotFace.Alone(robot), _cards[place].Search("cardholder"));
        ShowTitle("[ffe600]");
        HideAll();
        Begin(Play());
    }

    protected override void Leave() => GoToMenu(withAdvert: false);

    protected override void ShowEnd()
    {
        ShowRobots(NodeTweens.Settle);
        ShowSpeaker();
        Words.Own<TypeEffect>().Enabled = false;
        Words.Own<Label>().Text = Texts.Of(Speech);
    }

    IEnumerable<Wait> Play()
    {
        yield return Slam();
        yield return Fade.Replay();
        ShowRobots(card => card.Replay());
        yield return _cards[0]["cardholder"].Replay();

        ShowSpeaker();
        Words.Own<Label>().Text = Texts.Of(Speech);
        TypeEffect typing = Words.Own<TypeEffect>();
        typing.Enabled = true;
        while (typing.Enabled)
            yield return Wait.Step;
        ShowNextButton();
    }

    void ShowRobots(Action<Node> bring)
    {
        HideAll();
        DimFight();
        Node["Bg"].On = true;
        foreach (Node card in _cards)
        {
            card.On = true;
            bring(card["cardholder"]);
        }
    }

    void HideAll()
    {
        foreach (Node part in (Node[])[Title, Node["text_bg"],
            Node["alphaBg"], Node["Bg"], Fade, Node["BottomLeft"], .. _cards])
            part.On = false;
    }

    void ShowSpeaker() => Node["BottomLeft"].On = Heading.On = Words.On = true;
}
