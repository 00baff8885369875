using System.Numerics;

namespace Clankdown.Game;

/// <content>The list of pairs, and the animation when one of them joins the team.</content>
public sealed partial class SynergyEditTeam
{
    const float PartnerScale = 0.8f, Chosen = 0.4f, MoveSeconds = 0.3f;
    const int DepthAboveShade = 190, DepthOfSlot = 78, DepthOfMove = 128;

    Grid m_grid = null!;
    ScrollView m_ScrollView = null!;

    void FindPartners()
    {
        m_ScrollView = m_Bottom.Find<ScrollView>("Panel/ScrollBg/ScrollViewContainer/ScrollView");
        m_grid = m_ScrollView.Node.Find<Grid>("Grid");
    }

    void OnChange(Toggle toggle, int place)
    {
        if (_isFilling || !toggle.IsOn)
            return;

        m_Sentient.On = false;
        m_ActiveSlot = place;
        PopulateScrollList(GetRobotsFromSlot[place]);
        Count($"Synergize;{Garage.Instance.Team[place].m_eRobotName}");
        m_Sentient_centre_Text.Term = "synergy_ftue_04";
        After(0, ResetPosition);
    }

    void PopulateScrollList(eRobotCardName robot)
    {
        EmptyScrollList();
        foreach (ePassiveSkills synergy in PassiveSkills.Instance.GetMatchingTeamSkills(robot))
        {
            if (Content.Make("Prefabs/SynergyPartner", m_grid.Node) is not { } row)
                continue;
            row.Name = $"{synergy}";
            row.Search<Label>("Label").Term = $"{synergy}_text";
            eRobotCardName[] partners = [.. PassiveSkills.Instance.GetSkillInfo(synergy)!.robotList.Where(partner => partner != robot)];
            for (int i = 0; i < partners.Length; i++)
                AddCard(partners[i], row.Find($"holder{i + 1}"))?.Node.Scale = new Vector3(PartnerScale);
            row.Find<Button>("robot_collider").Pressed = _ => OnSynergyPartnersClick(row);
        }
        m_grid.Reposition();
    }

    void ResetPosition()
    {
        m_ScrollView.ResetPosition();
        if (IsFirstVisit)
        {
            m_TransparentPanel.On = true;
            m_PanelSlot[m_ActiveSlot].Depth = DepthAboveShade;
            SynergyVfx.On = false;
            return;
        }
        for (int i = 0; i < Garage.TeamSize; i++)
            SetAlpha(i, i == m_ActiveSlot ? 1 : Faint);
    }

    /// <summary>Moves the pair up into the two slots beside the chosen robot.</summary>
    void OnSynergyPartnersClick(Node row)
    {
        if (row.Own<Panel>().Color.W == Chosen)
            return;

        MenuSounds.Play(eSoundName.X5_sfx_card_assign);
        SynergyVfx.On = m_TransparentPanel.On = false;
        HideButtons();
        foreach (Panel panel in m_grid.Node.Children.Select(other => other.Own<Panel>()))
            panel.Color = panel.Color with { W = panel.Node == row ? Chosen : 1 };

        int partner = 0;
        for (int i = 0; i < Garage.TeamSize; i++)
            if (i != m_ActiveSlot)
                StepUp(row[$"holder{++partner}"], i);
        After(MoveSeconds, AnimFinish);
        Explained.SynergyAlertShown1 = 1;
        Count($"TeamSelected;{row.Name}");
    }

    void StepUp(Node holder, int place)
    {
        Node slot = m_SlotGrid[place].Node;
        slot.Clear();
        m_PanelSlot[place].Depth = DepthOfMove;
        SetAlpha(place, 1);
        if (AddCard(holder.Children[0].Own<RobotCardHandler>().RobotName, slot) is not { } card)
            return;

        TweenPosition move = card.Node.Add<TweenPosition>();
        move.From = holder.World;
        move.To = slot.World;
        move.World = true;
        move.Duration = MoveSeconds;
        card.Node.World = holder.World;
    }

    void AnimFinish()
    {
        m_UseBtn.On = m_ResetBtn.On = true;
        m_Sentient.On = false;
        CompareWithTeam();
        UpdateSynergyDescription();
        for (int i = 0; i < Garage.TeamSize; i++)
        {
            m_PanelSlot[i].Depth = DepthOfSlot;
            SetAlpha(i, 1);
        }
    }

    /// <summary>Shows how much stronger or weaker the new team is than the current one, not counting the synergy.</summary>
    void CompareWithTeam()
    {
        int damage = Strength.Damage - _team.Damage;
        int health = Strength.Health - _team.Health;
        _againstTeam.Node.On = damage != 0 || health != 0;
        _againstTeam.Term = $"ui_against_team|{RobotCardHandler.DamageText($"{damage:+0;-0;0}")}|{RobotCardHandler.HealthText($"{health:+0;-0;0}")}";
    }

    void EmptyScrollList() => m_grid.Node.Clear();
}
