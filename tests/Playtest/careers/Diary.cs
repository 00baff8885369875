using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Playtest;

/// <summary>Records each fight of a career, how long it took, and what was new since the last one.</summary>
sealed class Diary
{
    readonly HashSet<News> _known = [];
    readonly List<News> _news = [];
    (int Works, int Ladder, int Number) _place;
    int _steps, _stepsOfSpecials;
    bool _hadThird;

    /// <summary>Something that the player met for the first time.</summary>
    public readonly record struct News(string Kind, string What)
    {
        public override string ToString() => $"{Kind} {What}";
    }

    /// <param name="Works">Counted from 1, as are the ladder and the number.</param>
    /// <param name="Minute">Minutes played until the end of the fight.</param>
    /// <param name="Specials">The share of its time that specials took.</param>
    /// <param name="HadThird">Whether a third special was used.</param>
    /// <param name="Team">Average armour and power, then each robot with its level and rank.</param>
    /// <param name="Purse">The remaining digi points and gold points.</param>
    /// <param name="Tasks">How many tasks of the works are done.</param>
    /// <param name="Open">The objectives of the open tasks.</param>
    public sealed record Fight(int Works, int Ladder, int Number, bool IsWon, double Minute,
        float Seconds, float Specials, bool HadThird, string Team, string Purse, News[] News, int Tasks, string Open);

    public List<Fight> Fights { get; } = [];

    /// <summary>Seconds that empty batteries made the player wait.</summary>
    public int Waited { get; set; }

    /// <summary>Records something that the player meets, if it is new.</summary>
    public void See(string kind, object what)
    {
        News news = new(kind, $"{what}");
        if (_known.Add(news))
            _news.Add(news);
    }

    /// <summary>Called in each step of a fight.</summary>
    public void Watch(TagTeamController teams)
    {
        if (_steps == 0)
            SeeFight(Career.Playing, teams.Chosen);
        _steps++;
        eCharacterState[] states = [teams.Players.Fighter.state, teams.Opponents.Fighter.state];
        if (Array.Exists(states, state => state.IsSpecial()))
            _stepsOfSpecials++;
        if (states[1] is eCharacterState.SP1 or eCharacterState.SP2 or eCharacterState.SP3)
            See("rival's special", $"{teams.Opponents.Fighter.Card.m_eRobotName} {states[1]}");
        See("song", $"{Sounds.Music.Playlist} {Sounds.Music.Place}");
        _hadThird |= states.Contains(eCharacterState.SP3);
    }

    /// <summary>Called when the fight is over.</summary>
    public void Close(FightAnalysisData fight, double minute)
    {
        List<PlayerRobotCardInfo> robots = Saved.Game.Team;
        string team = $"{robots.Average(robot => robot.CurrentAPS.Armor):0}/{robots.Average(robot => robot.CurrentAPS.Power):0} "
            + string.Join(' ', robots.Select(robot => $"{robot.m_eRobotName}:{robot.CurrentLevel}+{(int)robot.RobotRank}"));
        Wallet purse = Saved.Wallet;
        Fights.Add(new(_place.Works, _place.Ladder, _place.Number, fight.IsWon, minute, fight.m_fFightTime,
            (float)_stepsOfSpecials / Math.Max(1, _steps), _hadThird, team, $"{purse.DigiPoint}/{purse.GoldPoint}", [.. _news],
            Tasks.Count(IsDone), string.Join(", ", Tasks.Where(task => task.IsActive && !IsDone(task)).Select(task => task.Text))));
        _news.Clear();
        if (SmartSystem.Instance.Offer is { } help)
            See("help", help.Weakness);
        (_steps, _stepsOfSpecials, _hadThird) = (0, 0, false);
    }

    Quest[] Tasks => [.. QuestSystem.Instance.GetQuestSection(_place.Works - 1)!.questSetList.SelectMany(set => set.QuestList)];

    static bool IsDone(Quest task) => task.IsCompleted || task.IsWaitingForClaim;

    void SeeFight(CareerPlace place, ChosenFight fight)
    {
        _place = (place.Works + 1, place.Ladder + 1, place.Fight + 1);
        StructLadderInfo ladder = place.LadderInfo;
        See("place", ladder.m_eArena);
        See("light", $"{ladder.m_eArena} {LightSettingLoader.OfFight($"{ladder.m_eArena}").Hour:0}");
        See("mind", $"{fight.Mind}");
        foreach (SpecialRule rule in ladder.Rules.Keys)
            See("rule", rule);
        foreach (RobotCardInfo rival in fight.Rivals)
            See("rival", rival.m_eRobotName);
        foreach (SkillInfo synergy in PassiveSkills.Instance.SynergiesOf([.. fight.Rivals.Select(rival => rival.m_eRobotName)]))
            See("rivals' synergy", Texts.Of($"{synergy.skill}_text"));
        foreach (Quest task in Tasks.Where(task => task.IsActive))
            See("kind of task", task.Terms.Counted);
        foreach (PlayerRobotCardInfo robot in Saved.Game.Robots.Values)
        {
            See("robot", robot.m_eRobotName);
            See("special", (int)robot.m_objSpecialPower.MaxSPUnlockLevel + 1);
        }
        SeeShop();
        SeeInvitations();
    }

    /// <summary>Records the first time that the player can afford a robot of each grade.</summary>
    void SeeShop()
    {
        foreach (eRobotCardTypes grade in (eRobotCardTypes[])[eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold])
            if (RobotCatalogue.Instance.Of(grade).Any(robot => robot.Card == null && RobotVisibility.IsSold(robot)
                && ShopData.Find(robot) is { } item
                && Price.Of(item).Digi.ToPay <= Saved.Wallet.DigiPoint))
                See("money for", grade);
    }

    /// <summary>Records the other parts of the game, once the player has been told of them.</summary>
    void SeeInvitations()
    {
        if (Invitations.IsExhibitionTold)
            See("invitation", "exhibition");
        if (Prefs.Has(Invitations.CalendarTold))
            See("invitation", "daily reward");
        if (Categories.AreOpen)
            See("invitation", "challenges");
        if (Explained.RivalsSupport)
            See("invitation", "support cards");
        if (Explained.RivalsOverclocking)
            See("invitation", "overclocking");
    }
}
