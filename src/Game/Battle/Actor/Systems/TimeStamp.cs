namespace InGame.Actor.System;

/// <summary>When something of an actor happened last, in game seconds.</summary>
public class TimeStamp
{
    public Dictionary<string, float> TimeStampMap { get; } = [];

    public void SetTimeStamp(string key, float time) => TimeStampMap[key] = time;

    public void SetCurrentTimeStamp(string key) => SetTimeStamp(key, (float)Time.Now);

    /// <summary>0 for what never happened.</summary>
    public float GetTimeStamp(string key) => TimeStampMap.GetValueOrDefault(key);

    public float GetSecondsSince(string key) => (float)Time.Now - GetTimeStamp(key);

    public void Clear() => TimeStampMap.Clear();
}
