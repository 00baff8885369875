/*
 * Names the attacks an objective can count.
 */
namespace Clankdown.Rules;

public partial class QuestTarget
{
    /// <summary>Which attacks count.</summary>
    public enum Actions
    {
        None,
        Any,
        LP,
        HP,
        LP_HP,
        LP_Combo,
        HP_Combo,
        LP_HP_Combo,
        /// <summary>
        /// SP to SP_All must stay adjacent and in order, as FitToDo tests them as a range.
        /// </summary>
        SP,
        SP_1,
        SP_2,
        SP_3,
        SP_All,
        LP_SP,
        HP_SP,
        MultipleActions,
    }
}
