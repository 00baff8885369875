using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Finds a team with a synergy; any other is put together in <see cref="EditTeamScreen"/>. For each robot of the team it lists the pairs with which that robot has a synergy.
/// The chosen pair goes into the other two slots. The team only changes when the player confirms it.
/// </summary>
public sealed class SynergyEditTeam : BaseScreen
{
    const float DescriptionDelay = 0.3f, Faint = 0.5f;
    const float PartnerScale = 0.8f, Chosen = 0.4f, MoveSeconds = 0.3f;
    const int DepthOfSlot = 78, DepthOfMove = 128;

    readonly Slot[] _slots = new Slot[PlayerGameData.TeamSize];

    /// <summary>The robots in the slots: at first the player's team.</summary>
    List<eRobotCardName> _team = [];

    /// <summary>The place of the robot whose pairs are listed.</summary>
    int _activeSlot;

    Node UseButton => Node["use_button"];
    Node ResetButton => Node["reset_button"];
    Node Effect => Node["SynergySystem"];
    Node Sentient => Node["BottomLeft/Panel"];
    Label SynergyInfo => Node.Find<Label>("synergy_description");
    Label AgainstTeam => Node.Find<Label>("against_team");
    Grid Partners => Node.Find<Grid>("Grid");

    /// <summary>Whether the player has never chosen a pair.</summary>
    static bool IsFirstVisit => !Explained.TeamEditor;

    public override MenuParts Around => MenuParts.Usual & ~MenuParts.Notices | MenuParts.Quests;

    protected override void OnCreate()
    {
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
        {
            Node slot = Node[$"slot_bg_{i + 1}"];
            _slots[i] = new(slot.Find<Panel>($"Panel_slot_{i + 1}"), slot[$"Panel_slot_{i + 1}/SlotGrid{i + 1}"], slot.Find<Toggle>($"synergy_toggle_{i + 1}"));
            int place = i;
            _slots[i].Button.Changed = toggle => OnChange(toggle, place);
        }
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        PopulateSlots();
        AchievementReports.TellSeen(Total.SynergyTeamsSeen);
    }

    public override void HideScreen()
    {
        m_MainMenuController.Bar.UpdateStoreBtnCTA(false);
        base.HideScreen();
    }

    /// <summary>Asks only if the player has put together a valid team.</summary>
    public override void BackButtonPressed()
    {
        bool isSameTeam = _team.TrueForAll(Saved.Game.m_PlayerRobotTeam.Contains);
        bool isOneMissing = _team.Exists(robot => !robot.IsOwned);
        if (isSameTeam || isOneMissing)
            Leave();
        else
            PopUpController.Ask("synergy_exit_popup_heading", Texts.Of("synergy_exit_popup_description"),
                new(Texts.Of("yes_text"), Agrees: true, Press: Leave),
                new(Texts.Of("no_text"), IsMain: true));
    }

    protected override void OnEnable() => Hear(Checkout.Bought, UseBought);

    void Leave()
    {
        m_MainMenuController.PopScreen();
        Statistics.Note("Synergy_Edit_Team", "Back");
    }

    /// <summary>Shows the current team, with a button below each robot that has synergies.</summary>
    [Press("reset_button")]
    void PopulateSlots()
    {
        HideButtons();
        Partners.Node.Clear();
        Effect.On = false;
        _team = [.. Saved.Game.m_PlayerRobotTeam];
        foreach ((int place, Slot slot) in _slots.Index())
        {
            Toggle toggle = slot.Button;
            toggle.IsOn = false;
            toggle.Node.On = _team[place].Synergies.Count > 0;
            toggle.Node["synergy_normal_cta"].On = IsFirstVisit;
            slot.Place.Clear();
            slot.Alpha = 1;
            RobotCardHandler card = AddCard(_team[place], slot.Place);
            if (toggle.Node.On)
                LetChoose(card, toggle);
        }
        bool hasSynergies = Array.Exists(_slots, slot => slot.Button.Node.On);
        Advise(hasSynergies ? "synergy_ftue_03" : "synergy_ftue_02");
        m_MainMenuController.Bar.UpdateStoreBtnCTA(!hasSynergies && IsFirstVisit);
        After(DescriptionDelay, UpdateSynergyDescription);
    }

    /// <summary>The robot itself can be pressed, too.</summary>
    static void LetChoose(RobotCardHandler card, Toggle toggle)
    {
        card.Node.Get<HitBox>()?.Enabled = true;
        card.Node.Get<Button>()?.Pressed = _ => toggle.IsOn = true;
    }

    void UpdateSynergyDescription()
    {
        ePassiveSkills synergy = _team.Synergy;
        Effect.On = synergy != ePassiveSkills.None;
        if (!Effect.On)
        {
            SynergyInfo.Text = Texts.Of("edit_team_synergy_text");
            return;
        }

        string name = Texts.Of($"{synergy}_text");
        string effect = Texts.Say(synergy.Term);
        SynergyInfo.Text = $"[b]{name}[/b]\n{effect}";
    }

    [Press("use_button")]
    void UseBtnClick()
    {
        ePassiveSkills synergy = _team.Synergy;
        if (_team.Exists(robot => !robot.IsOwned))
        {
            if (ShopData.Find(synergy) is { } pack)
                InAppPurchase.ShowProductPurchasePopup(pack);
            return;
        }

        bool isNew = !_team.TrueForAll(Saved.Game.m_PlayerRobotTeam.Contains);
        Saved.Game.TakeTeam(_team.ConvertAll(robot => robot.Card!));
        if (isNew)
            QuestTarget.RobotsEquipped.Send(_team[0], _team[1], _team[2]);
        Statistics.Note("Synergy_Edit_Team", "Equipped", synergy);
        m_MainMenuController.PopScreen();
    }

    /// <summary>The missing robots were bought: the team can be used at once.</summary>
    void UseBought(ShopData.ShopItemData pack, ePurchaseType way)
    {
        if (pack.Thing is not ePassiveSkills)
            return;

        Log.Debug("Purchased " + pack.m_ItemName);
        UseBtnClick();
        Statistics.Note("Synergy_Edit_Team", "Purchased", pack.m_ItemName);
    }

    void HideButtons()
    {
        foreach (Slot slot in _slots)
            slot.Button.Node.On = false;
        UseButton.On = ResetButton.On = AgainstTeam.Node.On = false;
    }

    /// <summary>The foreman says what to do next.</summary>
    void Advise(string term)
    {
        Sentient.On = true;
        Sentient.Find<Sprite>("sentient").Name = Foremen.SignOf(Career.Playing.Works);
        Sentient.Find<Label>("sentient_text").Term = term;
    }

    static RobotCardHandler AddCard(eRobotCardName robot, Node? place)
    {
        RobotCardHandler card = CardMaker.RobotCard(RobotFace.Partner(robot), place);
        card.Node.Get<HitBox>()?.Enabled = false;         // the button below takes the presses
        return card;
    }


    // the list of pairs, and the animation when one of them joins the team

    /// <summary>Lists the pairs of a robot. Those that a pair would replace become faint.</summary>
    void OnChange(Toggle toggle, int place)
    {
        if (!toggle.IsOn)
            return;

        _activeSlot = place;
        PopulateScrollList(_team[place]);
        foreach ((int other, Slot slot) in _slots.Index())
            slot.Alpha = other == place ? 1 : Faint;
        Advise("synergy_ftue_04");
        Statistics.Note("Synergy_Edit_Team", "Synergize", _team[place]);
    }

    void PopulateScrollList(eRobotCardName robot)
    {
        Partners.Node.Clear();
        foreach (ePassiveSkills synergy in robot.Synergies)
        {
            Node row = Content.MakePart("screens/parts/SynergyPartner", Partners.Node);
            row.Name = $"{synergy}";
            row.Find<Label>("Label").Term = $"{synergy}_text";
            eRobotCardName[] partners = [.. synergy.Info!.robotList.Where(partner => partner != robot)];
            for (int i = 0; i < partners.Length; i++)
                AddCard(partners[i], row.Search($"holder{i + 1}")).Node.Scale = new Vector3(PartnerScale);
            row.Find<Button>("robot_collider").Pressed = _ => OnSynergyPartnersClick(row, partners);
        }
        Partners.Reposition(toStart: true);
    }

    /// <summary>Moves the pair up into the two slots beside the chosen robot.</summary>
    void OnSynergyPartnersClick(Node row, eRobotCardName[] partners)
    {
        if (row.Own<Panel>().Color.W == Chosen)
            return;

        MenuSounds.Play(eSoundName.X5_sfx_card_assign);
        Effect.On = Sentient.On = false;
        HideButtons();
        foreach (Panel panel in Partners.Node.Children.Select(other => other.Own<Panel>()))
            panel.Color = panel.Color with { W = panel.Node == row ? Chosen : 1 };

        int partner = 0;
        for (int i = 0; i < PlayerGameData.TeamSize; i++)
            if (i != _activeSlot)
            {
                _team[i] = partners[partner++];
                MoveUp(row[$"holder{partner}"], i);
            }
        After(MoveSeconds, AnimFinish);
        Explained.TeamEditor = true;
        Statistics.Note("Synergy_Edit_Team", "TeamSelected", row.Name);
    }

    void MoveUp(Node holder, int place)
    {
        Slot slot = _slots[place];
        slot.Place.Clear();
        slot.Panel.Depth = DepthOfMove;
        slot.Alpha = 1;
        RobotCardHandler card = AddCard(_team[place], slot.Place);
        TweenPosition move = card.Node.Add<TweenPosition>();
        move.From = holder.World;
        move.To = slot.Place.World;
        move.World = true;
        move.Duration = MoveSeconds;
        card.Node.World = holder.World;
    }

    void AnimFinish()
    {
        UseButton.On = ResetButton.On = true;
        TeamComparison.Show(AgainstTeam, _team);
        UpdateSynergyDescription();
        foreach (Slot slot in _slots)
            slot.Panel.Depth = DepthOfSlot;
    }

    /// <param name="Place">Where its card is.</param>
    /// <param name="Button">Lists the pairs for its robot.</param>
    sealed record Slot(Panel Panel, Node Place, Toggle Button)
    {
        public float Alpha { set => Panel.Color = Panel.Color with { W = value }; }
    }
}
