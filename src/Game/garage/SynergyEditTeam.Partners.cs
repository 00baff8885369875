/*
 * Lists the pairs that share a synergy with the robot of a pressed slot, and moves a chosen pair
 * into the other slots. OnChange fills the list through PopulateScrollList; pressing a row runs
 * OnSynergyPartnersClick, which starts the moves and leaves AnimFinish to bring up the buttons and
 * the comparison. All of it relies on _activeSlot, the place whose robot stays put. FindPartners
 * has to run before the rest, as it sets the grid and the scroll view.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The list of pairs, and the animation when one of them joins the team.</content>
public sealed partial class SynergyEditTeam
{
    /// <summary>
    /// Chosen is an opacity and also the mark by which a row is recognised as already chosen.
    /// </summary>
    const float PartnerScale = 0.8f, Chosen = 0.4f, MoveSeconds = 0.3f;
    const int DepthAboveShade = 190, DepthOfSlot = 78, DepthOfMove = 128;

    Grid _grid = null!;
    ScrollView _scrollView = null!;

    void FindPartners()
    {
        _scrollView = m_Bottom.Find<ScrollView>("Panel/ScrollBg/ScrollViewContainer/ScrollView");
        _grid = _scrollView.Node.Find<Grid>("Grid");
    }

    /// <summary>
    /// Filling the slots also changes toggles, so changes made while _isFilling is set, and those
    /// that switch a toggle off, are ignored.
    /// </summary>
    void OnChange(Toggle toggle, int place)
    {
        if (_isFilling || !toggle.IsOn)
            return;

        _sentient.On = false;
        _activeSlot = place;
        PopulateScrollList(GetRobotsFromSlot[place]);
        Count($"Synergize;{Garage.Instance.Team[place].m_eRobotName}");
        _sentientCentreText.Term = "synergy_ftue_04";
        // The delay of 0 puts the reset off until after this method, when the new rows are in the
        // grid.
        After(0, ResetPosition);
    }

    void PopulateScrollList(eRobotCardName robot)
    {
        EmptyScrollList();
        foreach (ePassiveSkills synergy in PassiveSkills.Instance.GetMatchingTeamSkills(robot))
        {
            if (Content.Make("Prefabs/SynergyPartner", _grid.Node) is not { } row)
                continue;
            row.Name = $"{synergy}";
            row.Search<Label>("Label").Term = $"{synergy}_text";
            // The robot itself is in the synergy's list too, so it is taken out; the rest keep
            // their order and fill holder1, holder2 and so on.
            eRobotCardName[] partners = [.. PassiveSkills.Instance.GetSkillInfo(synergy)!.robotList.Where(partner => partner != robot)];
            for (int i = 0; i < partners.Length; i++)
                AddCard(partners[i], row.Find($"holder{i + 1}"))?.Node.Scale = new Vector3(PartnerScale);
            row.Find<Button>("robot_collider").Pressed = _ => OnSynergyPartnersClick(row);
        }
        _grid.Reposition();
    }

    void ResetPosition()
    {
        _scrollView.ResetPosition();
        if (IsFirstVisit)
        {
            _transparentPanel.On = true;
            // 190 lifts the slot above the others, at 78 or 128; AnimFinish puts it back to 78.
            _panelSlot[_activeSlot].Depth = DepthAboveShade;
            _effect.On = false;
            return;
        }
        for (int i = 0; i < Garage.TeamSize; i++)
            SetAlpha(i, i == _activeSlot ? 1 : Faint);
    }

    /// <summary>Moves the pair up into the two slots beside the chosen robot.</summary>
    void OnSynergyPartnersClick(Node row)
    {
        // The exact comparison works because the opacity is set from the same constant below. It
        // keeps a second press from starting the moves again.
        if (row.Own<Panel>().Color.W == Chosen)
            return;

        MenuSounds.Play(eSoundName.X5_sfx_card_assign);
        _effect.On = _transparentPanel.On = false;
        HideButtons();
        foreach (Panel panel in _grid.Node.Children.Select(other => other.Own<Panel>()))
            panel.Color = panel.Color with { W = panel.Node == row ? Chosen : 1 };

        // Holders are used in order while the active slot is left out: with _activeSlot 1, holder1
        // goes to slot 0 and holder2 to slot 2.
        int partner = 0;
        for (int i = 0; i < Garage.TeamSize; i++)
            if (i != _activeSlot)
                StepUp(row[$"holder{++partner}"], i);
        After(MoveSeconds, AnimFinish);
        Explained.SynergyAlertShown1 = 1;
        Count($"TeamSelected;{row.Name}");
    }

    /// <summary>
    /// The robot is read from the card in the holder, which must therefore have one. That card
    /// stays in the list; a new one is made in the slot and travels.
    /// </summary>
    void StepUp(Node holder, int place)
    {
        Node slot = _slotGrid[place].Node;
        slot.Clear();
        _panelSlot[place].Depth = DepthOfMove;
        SetAlpha(place, 1);
        if (AddCard(holder.Children[0].Own<RobotCardHandler>().RobotName, slot) is not { } card)
            return;

        TweenPosition move = card.Node.Add<TweenPosition>();
        move.From = holder.World;
        move.To = slot.World;
        move.World = true;
        move.Duration = MoveSeconds;
        // The card was made in its slot, so it is put at the start at once and isn't seen at its
        // goal first.
        card.Node.World = holder.World;
    }

    void AnimFinish()
    {
        _useButton.On = _resetButton.On = true;
        _sentient.On = false;
        CompareWithTeam();
        UpdateSynergyDescription();
        for (int i = 0; i < Garage.TeamSize; i++)
        {
            _panelSlot[i].Depth = DepthOfSlot;
            SetAlpha(i, 1);
        }
    }

    /// <summary>Shows how much stronger or weaker the new team is than the current one, not counting the synergy.</summary>
    void CompareWithTeam()
    {
        int damage = Strength.Damage - _team.Damage;
        int health = Strength.Health - _team.Health;
        _againstTeam.Node.On = damage != 0 || health != 0;
        // The format always gives a gain its sign: 12 becomes +12, -5 stays -5 and no change is 0.
        _againstTeam.Term = $"ui_against_team|{RobotCardHandler.DamageText($"{damage:+0;-0;0}")}|{RobotCardHandler.HealthText($"{health:+0;-0;0}")}";
    }

    void EmptyScrollList() => _grid.Node.Clear();
}
