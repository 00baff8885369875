using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for the fight's input.</summary>
[EditorBrowsable(Never)]
public static class InputNames
{
    extension(BasicGesturesSample hands)
    {
        [EditorBrowsable(Never)] public bool ShouldRecordTap { get => hands.m_shouldRecordTap; set => hands.m_shouldRecordTap = value; }
        [EditorBrowsable(Never)] public bool IsDoupleTap => false;
        [EditorBrowsable(Never)] public bool IsDoubleSwipe => false;
        [EditorBrowsable(Never)] public void OnDoubleSwipe(Drag swipe) { }
        [EditorBrowsable(Never)] public string GetHelpText() => "";

        [EditorBrowsable(Never)] public float NormalizeAngle360(float angle) => (angle % 360 + 360) % 360;

        [EditorBrowsable(Never)] public bool IsTap => false;
        [EditorBrowsable(Never)] public bool IsSwipe => false;
    }

    extension<T>(TemplateTree<T> tree) where T : TemplateTree<T>
    {
        [EditorBrowsable(Never)] public bool HasChildren => tree.m_childrenList is { Count: > 0 };
        [EditorBrowsable(Never)] public T? GetGrandParent => tree.m_parent?.m_parent;
        [EditorBrowsable(Never)] public List<T>? GetChildrenForNode(T? node) => node?.m_childrenList;
        [EditorBrowsable(Never)] public T? GetParentForNode(T? node) => node?.m_parent;
        [EditorBrowsable(Never)] public int GetChildrenCountForNode(T? node) => node?.m_childrenList?.Count ?? 0;
        [EditorBrowsable(Never)]
        public int GetRecursiveChildrenCountForNode(T? node) =>
            tree.GetChildrenCountForNode(node) + (node?.m_childrenList?.Sum(tree.GetRecursiveChildrenCountForNode) ?? 0);

        /// <summary>The nearest first.</summary>
        [EditorBrowsable(Never)] public List<T> GetAllParentsByName(T node) => node.m_parent is { } parent ? [parent, .. tree.GetAllParentsByName(parent)] : [];
    }

    extension(CustomTreeStructure it)
    {
        [EditorBrowsable(Never)] public eCharacterState GetActionForNode() => it.CurrentNode.ActionType;
        [EditorBrowsable(Never)] public bool m_isHighPriority { get => it.IsHighPriority; set => it.IsHighPriority = value; }
        [EditorBrowsable(Never)] public float m_bloclInputTime { get => it.BloclInputTime; set => it.BloclInputTime = value; }
        [EditorBrowsable(Never)] public eCharacterState m_actionType { get => it.ActionType; set => it.ActionType = value; }
        [EditorBrowsable(Never)] public string m_QTevent { get => it.QTevent; set => it.QTevent = value; }
        [EditorBrowsable(Never)] public SwipeDirection m_swipeDirection { get => it.SwipeDirection; set => it.SwipeDirection = value; }
        [EditorBrowsable(Never)] public int GetChildrenCount(CustomTreeStructure? node) => it.GetChildrenCountForNode(node);
        [EditorBrowsable(Never)] public int GetAllChildrenCount(CustomTreeStructure? node) => it.GetRecursiveChildrenCountForNode(node);
        [EditorBrowsable(Never)] public string GetAllParents(CustomTreeStructure node) => string.Concat(it.GetAllParentsByName(node).Select(parent => parent.name + ","));

        [EditorBrowsable(Never)] public eCharacterState GetActionForNode(CustomTreeStructure? node) => node?.ActionType ?? eCharacterState.None;
    }

    extension(InputTreeLoader it)
    {
        [EditorBrowsable(Never)] public List<string> GetAllChildrenInputNames(string node) => it.GetAllChildrenNodeNamesList(node + "/Children");
    }

    extension(QTEventManager events)
    {
        [EditorBrowsable(Never)] public bool m_isActive => events.IsActive;
        [EditorBrowsable(Never)] public float m_inputPercentage { get => events.InputPercentage; set => events.InputPercentage = value; }
        [EditorBrowsable(Never)] public QTEAnalyser m_QTEAnalyser => events.QTEventAnalyser;
        [EditorBrowsable(Never)] public void ForceStopQTE() { }
    }

    extension(SwipeInputBuffer input)
    {
        [EditorBrowsable(Never)] public bool m_shouldBlockInput { get => input.ShouldBlockInput; set => input.ShouldBlockInput = value; }
        [EditorBrowsable(Never)] public bool m_shouldLockBuffer { get => input.ShouldLockBuffer; set => input.ShouldLockBuffer = value; }
        [EditorBrowsable(Never)] public bool IsLongTap => input.m_basicGestureSample?.IsLongTap == true;
        [EditorBrowsable(Never)] public bool IsDualLongTap => input.m_basicGestureSample?.IsDualLongTap == true;
        [EditorBrowsable(Never)] public bool IsTap => input.m_basicGestureSample?.IsTap == true;
        [EditorBrowsable(Never)] public bool IsSwipe => input.m_basicGestureSample?.IsSwipe == true;
    }

    extension(QTEManager)
    {
        [EditorBrowsable(Never)] public static QTEManager? GetInstance() => QTEManager.Instance;
    }
}
