namespace Quarnel.Game.Tests;

public class ContentTests
{
    /// <summary>What ./play --check says.</summary>
    [Fact]
    public void TheContentHasNoFaults() =>
        Assert.Equal([], ContentCheck.FindAll().Where(finding => !finding.IsToBeMade).Select(finding => finding.ToString()));
}
