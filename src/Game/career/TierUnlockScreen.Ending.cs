namespace Clankdown.Game;

/// <content>
/// The end of the career, after the last foreman's word: those who climbed with the player, the names of all robots, and Wren, who knows what is left to do.
/// </content>
public sealed partial class TierUnlockScreen
{
    const int Columns = 6;
    const string Owned = "[FFC441]", Other = "[9FB0C3]";

    readonly Queue<Action> _ending = [];

    void PlanEnding()
    {
        _ending.Clear();
        Node["Center/names"].On = false;
        if (!CareerPlace.IsCityLit)
            return;

        foreach (eRobotCardName robot in PlayerGameData.Instance.m_PlayerRobotTeam)
            _ending.Enqueue(() => Speak($"{robot}_name", $"{robot}_end", $"{robot}", $"{robot}_name"));
        _ending.Enqueue(ShowNames);
        _ending.Enqueue(SayWhatIsLeft);
    }

    /// <summary>All robots of the city; the player's own shine.</summary>
    void ShowNames()
    {
        ShowBox(false);
        Node names = Node["Center/names"];
        string[] all = [.. RobotCatalogue.Instance.Robots.Keys.Select(ColouredName)];
        foreach ((int column, string[] lines) in all.Chunk((all.Length + Columns - 1) / Columns).Index())
            names["columns"].Children[column].Own<Label>().Text = string.Join('\n', lines);
        names.Replay();
        ShowTauntMsg(Texts.Of("ending_names"), "");
    }

    static string ColouredName(eRobotCardName robot) =>
        $"{(Garage.Instance.Find(robot) == null ? Other : Owned)}{Texts.Of($"{robot}_name")}[-]";

    void SayWhatIsLeft()
    {
        Node["Center/names"].On = false;
        ShowBox(true);
        Speak("ending_title", "ending_after", "wren", "ui_wren");
    }

    void ShowBox(bool isShown)
    {
        foreach (string part in (string[])["tauntBg/box", "tauntBg/speaker", "sentient_ai"])
            Node["Center/" + part].On = isShown;
    }
}
