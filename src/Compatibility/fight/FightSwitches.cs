namespace Clankdown.Compatibility;

/// <summary>Switches of the fight that nothing flips, and values that nothing asks for.</summary>
public static class FightSwitches
{
    extension(Globals)
    {
        public static ref bool b_TagTeamMode => ref App.State<Data>().HasTeams;
        public static ref bool bIsSwipeInput => ref App.State<Data>().IsSwiped;
        public static ref int m_animationType => ref App.State<Data>().MovesSet;
    }

    extension(SmartSystem)
    {
        public static ref bool bShowLogs => ref App.State<Data>().TellsOffers;
    }

    extension(AnimationInfo it)
    {
        public bool bCapsuleReduction { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
    }

    extension(RootMotionComputer it)
    {
        public Node rootNode => it.Node;
        public bool applyMotion { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        public bool isDebugMode { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        public RootMotionComputationMode computationMode { get => Attached.Get(it, RootMotionComputationMode.XZTranslation); set => Attached.Set(it, value); }
    }

    /// <summary>All places of the team share the first one's input tree.</summary>
    extension(SwipeInputBuffer it)
    {
        public List<CustomTreeStructure> m_tree => [it.Tree];
        public int m_activeIndex => 0;

        public int ActiveIndex
        {
            get => 0;
            set
            {
                it.InitMembers();
                it.ClearInputBuffer();
                it.ClearBufferQueues();
            }
        }
    }

    extension(AnimationController robot)
    {
        public void ChangeInputActiveIndex(int slot) => SwipeInputBuffer.Instance.Serve(robot);
    }

    sealed class Data
    {
        public bool HasTeams = true, IsSwiped = true, TellsOffers;
        public int MovesSet;
    }
}
