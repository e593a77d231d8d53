namespace UserData;

/// <summary>A technology that the workshop has learned, and how often.</summary>
public class WorkshopTechnology
{
    public Technology Id { get; set; }

    public int Count { get; set; }

    public Table.WorkshopTechnologies TableData => Table.WorkshopTechnologies.ItemMap[Id];

    public WorkshopTechnology Copy() => (WorkshopTechnology)MemberwiseClone();
}
