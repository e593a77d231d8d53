namespace InGame.Actor;

/// <summary>Sends a dog among the enemies and back.</summary>
public class DogStormController
{
    /// <summary>From the leap until the dog is back.</summary>
    public bool IsRunning { get; set; }
}
