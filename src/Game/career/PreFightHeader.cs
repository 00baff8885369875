namespace Clankdown.Game;

/// <summary>The words over both teams before a fight of the career: whose ladder it is, which fight, what to expect there, and its reward.</summary>
sealed class PreFightHeader(Node page)
{
    const string Yellow = "[FBC441]", Blue = "[00E3FF]";

    readonly Label _title = page.Find<Label>("Fight");
    readonly Label _notes = page.Find<Label>("FightDescription");
    readonly TypeEffect _typing = page.Find<TypeEffect>("FightDescription");
    readonly Label _reward = page.Find<Label>("FightReward");

    /// <summary>Below the player's team: the special rule, while advice takes its place in the notes.</summary>
    readonly Label _rule = page.Find<Label>("LadderRule");

    /// <summary>The notes about the fight, while <see cref="ExplainCards"/> replaces them.</summary>
    string _aboutFight = "";

    /// <param name="advice">What to do better, after a defeat; otherwise empty.</param>
    public void ShowFight(CareerFight fight, string advice)
    {
        CareerPlace place = fight.Place;
        bool hasAdvice = advice != "";
        string introduction = Introduce(fight);
        ShowLadder(page, place, NameOf(place));
        _title.Text = $"{Texts.Capitals("fight_text")} {Yellow}{place.Fight + 1}/{place.LadderInfo.m_iNoOfFights}[-]";
        _reward.Text = $"{Blue}{Texts.Capitals("reward_text")}[-]   {Currency.PlainDigiPoints(fight.Coins(isWon: true) + fight.Bonus)}";
        _notes.Text = _aboutFight = hasAdvice ? $"{Yellow}{advice}[-]" : introduction;
        _typing.Enabled = false;
        _typing.Enabled = place.Fight == 0 && place.LadderInfo.IsSpecial && !hasAdvice;         // new rules are worth reading
        _rule.Text = introduction;
        _rule.Node.On = hasAdvice && place.LadderInfo.IsSpecial;
        _notes.Node.On = _reward.Node.On = MenuRules.MayGoAnywhere;
    }

    /// <summary>While the cards show their backs, which only have icons, the notes explain those.</summary>
    public void ExplainCards(bool areTurned)
    {
        _typing.Enabled = false;
        _notes.Text = areTurned ? Texts.Of("ui_support_side") : _aboutFight;
    }

    /// <summary>Shows the foreman of the works, and below it a word about the ladder.</summary>
    public static void ShowLadder(Node page, CareerPlace ladder, string word)
    {
        page.Find<Sprite>("sentient_ai").Name = Foremen.SignOf(ladder.Works);
        page.Find<Label>("AI_name").Term = Foremen.NameOf(ladder.Works);
        page.Find<Label>("Circuit_Name").Text = word;
    }

    /// <summary>The ladder's name. It tells whether the player has completed the ladder before.</summary>
    static string NameOf(CareerPlace ladder)
    {
        if (Career.IsLadderWon(ladder))
            return Texts.Say($"ui_ladder_again|{ladder.Ladder + 1}");

        return ladder.IsOnLastLadder ? Texts.Of("boss_fight_text") : Texts.Say($"circuit_no|{ladder.Ladder + 1}");
    }

    /// <summary>The first fight introduces the ladder, the others the rival who begins. A ladder's special rules are explained before each.</summary>
    static string Introduce(CareerFight fight)
    {
        CareerPlace place = fight.Place;
        if (!place.LadderInfo.IsSpecial && place.Fight > 0 && fight.Rivals is [var first, ..])
        {
            string name = first.m_eRobotName.Name;
            string story = Texts.Of($"{first.m_eRobotName}_biograhy_text");
            return Texts.Say($"ui_rival_story|{name}|{story}");
        }
        if (!place.LadderInfo.IsSpecial && Career.IsComplete)
            return Texts.Of("circuit_intro_text_lit");

        // its text names the number of the first rule as {0}, or as {1} how many per cent more or less than 1 it is; that of the second as {2} or {3}
        string numbers = "";
        foreach (float number in place.LadderInfo.Rules.Values)
            numbers += $"|{Texts.Number(number)}|{Texts.Number(Math.Abs(number - 1) * 100)}";
        return Texts.Say($"circuit_intro_text_{place.Works + 1}_{place.Ladder + 1}{numbers}");
    }
}
