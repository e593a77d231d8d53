/*
 * States of tasks and trees; Inactive comes first and is thus the default.
 */
namespace Quarnel.Engine.Trees;

public enum NodeStatus
{
    Inactive,
    Failure,
    Success,
    Running,
}
