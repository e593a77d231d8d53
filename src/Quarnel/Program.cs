System.Console.WriteLine("Quarnel");
