namespace View;

public partial class PopupMutationSelection : InGamePopup<PopupMutationSelection.Argument, UserData.Mutation>
{
    public readonly record struct Argument(
        string Name, string SuffixName, Unit TargetActor, UserData.Mutation Mutation, Action<PopupMutationSelection> ReselectCallback);

    public MutationType[] IgnoreMutationTypeArray => throw new NotImplementedException();
    public void RefreshMutation(UserData.Mutation mutation) => throw new NotImplementedException();
}
